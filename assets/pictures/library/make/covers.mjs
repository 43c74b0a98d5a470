// Draws the covers and spines of all books in books.mjs:  node assets/pictures/library/make/covers.mjs
// One cover = cloth (tint, the same as the spine) + scene (theme) + motif + frame (rarity).
import fs from 'fs';
import { Art, P, S, R, C, E, G, star4, star5, flame, num } from './art.mjs';
import { ART, emoji, picture } from './motif.mjs';
import { BOOKS, TINTS } from './books.mjs';
const OUT = ART + '/library/covers', SP = ART + '/library/spines';
const GOLD = ['#fffbd0', '#ffd23a', '#dd8410'], SILVER = ['#ffffff', '#dfe6ff', '#9aa6dc'];
for (const d of [OUT, SP + '/layers']) fs.mkdirSync(d, { recursive: true });
const motif = (name, x, y, size, rot, flip) => name === 'ship' ? picture('ship', x, y, size, rot) : emoji(name, x, y, size, rot, flip);
const rnd = seed => () => (seed = (seed * 16807) % 2147483647) / 2147483647;

/* scenes: drawn in a box of 240 x 290; `g` is the height of the ground under the motif */
const SCENES = {
  sea(a, g, seed, deep, sky) {
    if (sky === 'dusk') { // on the water, the sun going down
      const s = [R(0, 0, 240, 300, 0, a.lin(['#6a3fe0', '#d860c0', '#ff9a7a', '#ffe08a'])), C(131, g - 62, 62, '#fff3a050'), C(131, g - 62, 46, a.lin(['#fffbd0', '#ffcf5c']))];
      for (const [x, y, r] of [[54, 58, 15], [74, 52, 20], [96, 60, 13], [184, 88, 12], [203, 82, 17], [222, 90, 12]]) s.push(C(x, y, r, '#ffffff90'));
      for (const [y, c, k] of [[-34, '#8a6cf0', 0], [-14, '#4f7df0', 26], [8, '#2fa6f2', 8], [32, '#1c7fdc', 34]]) { let d = `M-60 ${g + y}`; for (let x = -60; x < 260; x += 40) d += `q20 -15 40 0`; s.push(G(`translate(${k - 20} 0)`, P(d + 'V330H-60Z', c), S(d, '#ffffff70', 3))); }
      return s.join('');
    }
    const q = rnd(seed), s = [R(0, 0, 240, 300, 0, a.lin(deep ? ['#7ff0f0', '#2aa7ee', '#2450c8', '#2a1c96'] : ['#c4fbff', '#5fd6ff', '#2a8fee', '#2450c8']))];
    for (const [x, w] of [[40, 30], [104, 46], [172, 26]]) s.push(P(`M${x} -10H${x + w}L${x + w * 1.3 - 40} 260H${x - 60}Z`, '#ffffff20'));
    for (let i = 0; i < 13; i++) { const r = 2 + q() * 6, x = 30 + q() * 200, y = 20 + q() * (g - 20); s.push(C(x, y, r, '#ffffff38'), C(x - r * .3, y - r * .3, r * .3, '#ffffffb0')); }
    s.push(P(`M-10 ${g - 6}Q50 ${g - 34} 110 ${g - 10}T250 ${g - 18}V310H-10Z`, deep ? '#3a55d8' : '#3aa0f0', { opacity: .8 }));
    for (const [x, h, c] of [[40, 58, '#ff6fb4'], [54, 40, '#ff9ccb'], [212, 66, '#ffb02e'], [198, 42, '#ffd27a']]) s.push(S(`M${x} ${g + 26}Q${x - 8} ${g + 26 - h * .5} ${x + 2} ${g + 22 - h}M${x} ${g + 6}Q${x + 12} ${g - 6} ${x + 12} ${g - h * .42}`, c, 8.5));
    s.push(P(`M-10 ${g + 14}Q60 ${g - 12} 130 ${g + 8}T250 ${g + 4}V310H-10Z`, a.lin(['#ffeeb8', '#ffc873', '#e08a5a'])));
    return s.join('');
  },
  stars(a, g, seed, deep, sky) {
    const q = rnd(seed), s = [R(0, 0, 240, 300, 0, a.lin(deep ? ['#1d005e', '#4a1fb8', '#c24ad0', '#ff9a7a'] : ['#2b0a86', '#6a3fe0', '#b58aff', '#ffc6e2']))];
    for (let i = 0; i < 22; i++) s.push(C(28 + q() * 206, 10 + q() * (g - 20), .9 + q() * 1.7, q() > .75 ? '#ffe27a' : '#ffffff'));
    for (let i = 0; i < 4; i++) s.push(star4(36 + q() * 190, 16 + q() * (g - 60), 5 + q() * 5, '#ffffff'));
    if (sky !== 'clear') s.push(C(200, 56, 19, a.rad(['#ffd9a8', '#ff8f7a', '#c2448f'])), P('M176 64C170 76 226 56 225 46', 'none', { stroke: '#ffe3b0', 'stroke-width': 4.5, 'stroke-linecap': 'round' }));
    s.push(E(66, g + 60, 130, 76, a.lin(['#a98bff', '#5a2bd0'])), E(170, g + 74, 150, 80, a.lin(['#e0d0ff', '#9a74ff', '#5a2bd0'])));
    for (const [x, y, r] of [[118, 14, 15], [176, 20, 10], [204, 10, 7], [76, 6, 8]]) s.push(E(x, g + y, r, r * .34, '#6a3fe0', { opacity: .55 }), E(x, g + y + 2, r, r * .3, '#ffffff', { opacity: .25 }));
    return s.join('');
  },
  forest(a, g, seed, deep, sky) {
    const q = rnd(seed), s = [R(0, 0, 240, 300, 0, a.lin(sky === 'dusk' ? ['#3a1699', '#b04ad0', '#ff8a9a', '#ffe08a'] : deep ? ['#23406e', '#2a8f8f', '#9be08a', '#fff0a0'] : ['#fff3b8', '#d3f59a', '#6fd69a', '#2aa590']))];
    if (sky !== 'dusk') s.push(C(136, g - 74, 62, deep ? '#fff3a066' : '#ffffff80'), C(136, g - 74, 44, deep ? '#fff9c860' : '#ffffff70'));
    for (const [x, h, w, c] of [[44, 150, 26, .5], [84, 110, 20, .35], [196, 160, 28, .5], [228, 120, 24, .4], [160, 96, 18, .3]]) s.push(P(`M${x} ${g + 10 - h}C${x + w * .7} ${g - h * .55} ${x + w * 1.3} ${g - h * .2} ${x + w} ${g + 4}H${x - w}C${x - w * 1.3} ${g - h * .2} ${x - w * .7} ${g - h * .55} ${x} ${g + 10 - h}Z`, sky === 'dusk' ? '#5a1f9a' : '#117a7a', { opacity: c }));
    s.push(P(`M-10 ${g + 2}Q70 ${g - 26} 150 ${g}T250 ${g - 8}V310H-10Z`, a.lin(['#8be58e', '#2fae92', '#0f6a78'])));
    for (const x of [48, 70, 196, 216]) s.push(P(`M${x - 9} ${g + 16}Q${x - 8} ${g + 2} ${x - 12} ${g - 4}Q${x - 3} ${g + 2} ${x - 3} ${g + 8}Q${x - 1} ${g - 6} ${x + 2} ${g - 12}Q${x + 4} ${g} ${x + 4} ${g + 8}Q${x + 8} ${g} ${x + 13} ${g - 3}Q${x + 9} ${g + 6} ${x + 10} ${g + 16}Z`, '#c4f59a'));
    for (const [x, y, r] of [[62, 26, 7], [206, 24, 8]]) s.push(R(x - r * .35, g + y - r, r * .7, r * 1.4, 2, '#fff4e0'), P(`M${x - r} ${g + y - r * .7}A${r} ${r * .95} 0 0 1 ${x + r} ${g + y - r * .7}Z`, '#ff5f74'), C(x - r * .3, g + y - r * 1.1, r * .18, '#ffffff'), C(x + r * .35, g + y - r, r * .15, '#ffffff'));
    for (let i = 0; i < 12; i++) { const x = 34 + q() * 194, y = 24 + q() * (g - 40); s.push(C(x, y, 4, '#fff9c050'), C(x, y, 1.7, '#fffde0')); }
    return s.join('');
  },
};

const body = (a, t, rarity) => { // back cover, pages, front cover with its fold
  const trim = rarity === 3 ? a.lin(GOLD) : rarity === 2 ? a.lin(SILVER) : null;
  return R(4, 10, 232, 306, 20, t[3]) + R(14, 284, 218, 23, 8, '#fffdf8') + S('M20 294.500H230M20 299.5H230', '#cfc0ea', 1.8) + R(14, 276, 218, 14, 0, '#2a0a6638')
    + R(4, 4, 232, 285, 20, t[2]) + R(4, 4, 232, 280, 20, a.lin([t[0], t[1], t[1]], 0, 0, .5, 1)) + S('M20 6.500H222', '#ffffff90', 4)
    + P('M24 4A20 20 0 0 0 4 24V264A20 20 0 0 0 24 284H26V4Z', t[2], { opacity: .6 }) + S('M28.500 6V282', '#ffffff55', 2.4)
    + (trim ? R(4, 44, 22, 11, 0, trim) + R(4, 234, 22, 11, 0, trim) + (rarity === 3 ? R(4, 62, 22, 5, 0, trim) + R(4, 222, 22, 5, 0, trim) : '') : R(4, 46, 22, 7, 0, '#ffffff50') + R(4, 236, 22, 7, 0, '#ffffff50'));
};
const plaque = (a, n, cols, ink) => { // one lit flame for each step of rarity
  const w = 30 + n * 22, x = 131, y = 258;
  return R(x - w / 2, y - 16, w, 34, 17, ink) + R(x - w / 2, y - 19, w, 34, 17, a.lin(cols)) + R(x - w / 2 + 4, y - 15, w - 8, 26, 13, '#2b0a86')
    + Array.from({ length: n }, (_, i) => { const fx = x + (i - (n - 1) / 2) * 21; return C(fx, y - 3, 13, a.glow('#ff9a2e', .8)) + flame(fx - .5, y + 8, 21, '#ffc41f', '#fff6b8'); }).join('');
};
const corner = (a, x, y, sx, sy, cols, gem) => G(`translate(${x} ${y}) scale(${sx} ${sy})`, P('M0 20Q0 0 20 0H50Q44 14 32 16Q16 18 16 32Q14 44 0 50Z', cols[2], { transform: `translate(0 ${sy > 0 ? 3 : -3})` }), P('M0 20Q0 0 20 0H50Q44 14 32 16Q16 18 16 32Q14 44 0 50Z', a.lin(cols, 0, sy > 0 ? 0 : 1, 0, sy > 0 ? 1 : 0)), gem ? C(14.5, 14.5, 8, cols[2]) + C(14.5, 14.500, 6.6, a.rad(['#ffe0f2', '#ff5ca8', '#a81d88'])) + C(12.5, 12.5, 1.8, '#ffffff') : C(14, 14, 3.6, cols[2]));

function cover(b) {
  const a = new Art(240, 320, b.name, ''), t = TINTS[b.rarity][b.spine - 1], seed = 77 + [...b.id].reduce((s, c) => s * 31 + c.charCodeAt(0) & 0xffff, 7);
  a.add(body(a, t, b.rarity));
  const size = b.size || 1, dx = b.dx || 0, dy = b.dy || 0, rot = b.rot || 0;
  if (b.rarity === 1) {          // a round window in plain cloth
    const cx = 131, cy = 126, r = 82, clip = a.clip(C(cx, cy, r, '#000000'));
    a.add(S('M48 18H214A8 8 0 0 1 222 26V262A8 8 0 0 1 214 270H48A8 8 0 0 1 40 262V26A8 8 0 0 1 48 18Z', '#ffffff5c', 3),
      ...[[52, 30], [210, 30]].map(([x, y]) => star4(x, y + 4, 8, '#ffffff90')), C(cx, cy + 5, r + 8, t[2]), C(cx, cy, r + 8, a.lin(['#ffffff', t[0]])),
      `<g ${clip}>`, G('translate(0 8)', SCENES[b.theme](a, 172, seed, false, b.sky)), C(cx, cy, 74, a.glow('#ffffff', .6)), '</g>', C(cx, cy, r - 1.5, 'none', { stroke: '#2a0a6630', 'stroke-width': 4 }),
      E(cx + dx, cy + 63, 46, 8, '#1d005e', { opacity: .28 }), motif(b.motif, cx + dx, cy + 2 + dy, 132 * size, rot, b.flip), plaque(a, 1, ['#ffffff', t[0]], t[2]));
  } else if (b.rarity === 2) {   // an arch with a silver frame
    const arch = 'M44 236V110A87 87 0 0 1 218 110V236Q218 246 208 246H54Q44 246 44 236Z', clip = a.clip(P(arch, '#000000'));
    a.add(...[[50, 34], [212, 34]].map(([x, y]) => star4(x, y, 13, '#ffffffd0')), ...[[72, 20], [190, 20]].map(([x, y]) => C(x, y, 2.6, '#ffffffc0')),
      P(arch, 'none', { stroke: t[2], 'stroke-width': 15, transform: 'translate(0 4)' }), P(arch, 'none', { stroke: a.lin(SILVER), 'stroke-width': 14 }), P(arch, 'none', { stroke: '#7f8cc8', 'stroke-width': 3.4 }),
      `<g ${clip}>`, SCENES[b.theme](a, 190, seed, true, b.sky), C(131, 128, 96, a.glow('#ffffff', .6)), '</g>',
      E(131 + dx, 206, 56, 9, '#1d005e', { opacity: .3 }), motif(b.motif, 131 + dx, 134 + dy, 156 * size, rot, b.flip), plaque(a, 2, SILVER, '#6a78b8'));
  } else {                       // the whole face is the picture; gold frame with gems
    const face = 'M34 10H216A14 14 0 0 1 230 24V264A14 14 0 0 1 216 278H34Z', clip = a.clip(P(face, '#000000')), rays = [];
    for (let i = 0; i < 14; i++) { const u = i * Math.PI / 7, v = u + Math.PI / 14; rays.push(`M131 128L${num(131 + 230 * Math.cos(u))} ${num(128 + 230 * Math.sin(u))}L${num(131 + 230 * Math.cos(v))} ${num(128 + 230 * Math.sin(v))}Z`); }
    a.add(`<g ${clip}>`, SCENES[b.theme](a, 204, seed, true, b.sky), P(rays.join(''), '#ffffff', { opacity: .13 }), C(131, 130, 132, a.rad([['#fffbd8', 0], ['#fff3a0e0', .35], ['#ffe98a70', .68], ['#ffe98a00', 1]], .5, .5, .5)), '</g>',
      P(face, 'none', { stroke: '#a8580a', 'stroke-width': 9, transform: 'translate(0 2)' }), P(face, 'none', { stroke: a.lin(['#fffbd0', '#ffd23a', '#f0a01e', '#ffe066']), 'stroke-width': 8 }), P('M42 18H212A10 10 0 0 1 222 28V260A10 10 0 0 1 212 270H42Z', 'none', { stroke: '#fff3a0', 'stroke-width': 2 }),
      E(131 + dx, 220, 64, 10, '#1d005e', { opacity: .3 }), motif(b.motif, 131 + dx, 138 + dy, 182 * size, rot, b.flip),
      corner(a, 31, 7, 1, 1, GOLD, true), corner(a, 233, 7, -1, 1, GOLD, true), corner(a, 31, 281, 1, -1, GOLD, true), corner(a, 233, 281, -1, -1, GOLD, true),
      star4(64, 74, 11, '#ffffff'), star4(206, 92, 8, '#fff3a0'), star4(196, 196, 10, '#ffffff'), star4(58, 180, 6, '#fff3a0'), plaque(a, 3, GOLD, '#a8580a'));
  }
  a.add(P('M40 4H96L58 284H30V4Z', '#ffffff', { opacity: .1 }), P('M110 4H124L86 284H72Z', '#ffffff', { opacity: .08 }));
  return a.toString();
}
for (const b of BOOKS) fs.writeFileSync(`${OUT}/${b.id}.svg`, cover(b));

/* an empty place on the shelf */
{ const a = new Art(240, 320, 'Book not found yet');
  a.add(R(4, 10, 232, 306, 20, '#14003f'), R(4, 4, 232, 300, 20, a.lin(['#3a1699', '#2a0c7c'])), P('M24 4A20 20 0 0 0 4 24V284A20 20 0 0 0 24 304H26V4Z', '#14003f', { opacity: .35 }), S('M28.500 8V300', '#ffffff1c', 2.4),
    P('M48 20H212A8 8 0 0 1 220 28V280A8 8 0 0 1 212 288H48A8 8 0 0 1 40 280V28A8 8 0 0 1 48 20Z', 'none', { stroke: '#8a6cf0', 'stroke-width': 3.5, 'stroke-dasharray': '13 11', 'stroke-linecap': 'round', opacity: .75 }),
    S('M102 132C102 92 160 92 160 130C160 156 131 154 131 182', '#8a6cf0', 19), C(131, 214, 12, '#8a6cf0'));
  fs.writeFileSync(`${OUT}/empty.svg`, a.toString()); }

/* spines: 32 x 120, standing on the lower edge. Background (white, to be tinted), foot, middle and top are one layer each; the finished spines are the same layers put together. */
const SH = { 1: 98, 2: 108, 3: 118 };
const spine = r => { const h = SH[r], y = 120 - h, d = `M1 ${y + 9}Q1 ${y} 10 ${y}H22Q31 ${y} 31 ${y + 9}V112Q31 119 24 119H8Q1 119 1 112Z`; return { h, y, d }; };
const layers = {
  background: (a, r, t) => { const { y, d } = spine(r); return P(d, t[2]) + `<g ${a.clip(P(d, '#000000'))}>` + R(1, y, 30, 119 - y - 4, 6, a.lin([t[0], t[1], [t[1], .7], t[2]], 0, 0, 1, 0)) + '</g>'; },
  top: (a, r) => { const { y } = spine(r); const g = r === 3 ? GOLD : SILVER; return (r === 1 ? R(1, y + 15, 30, 5, 0, '#ffffffb0') : R(1, y + 13, 30, r === 3 ? 9 : 7, 0, a.lin(g, 0, 0, 1, 0)) + (r === 3 ? R(1, y + 25, 30, 3, 0, '#ffd23a') : '')) + S(`M7 ${y + 7}Q8 ${y + 4} 12 ${y + 4}`, '#ffffffd0', 3); },
  middle: (a, r) => r === 1 ? C(16, 72, 4.5, '#ffffffb0') : r === 2 ? star5(16, 66, 6.2, '#ffffff') : C(16, 62, 11, '#a8580a') + C(16, 61, 10.4, a.lin(GOLD)) + C(16, 61, 7.6, '#2b0a86') + flame(15.6, 67.4, 13, '#ffc41f', '#fff6b8'),
  bottom: (a, r) => r === 1 ? R(1, 100, 30, 5, 0, '#ffffffb0') : R(1, r === 3 ? 99 : 100, 30, r === 3 ? 9 : 7, 0, a.lin(r === 3 ? GOLD : SILVER, 0, 0, 1, 0)) + (r === 3 ? R(1, 93, 30, 3, 0, '#ffd23a') : ''),
};
const names = { 1: 'common', 2: 'rare', 3: 'epic' };
const put = (f, title, ...l) => { const a = new Art(32, 120, title); a.add(...l.map(x => x(a))); fs.writeFileSync(`${SP}/${f}.svg`, a.toString()); };
for (const r of [1, 2, 3]) {
  for (let i = 0; i < 5; i++) put(`${names[r]}-${i + 1}`, `Spine, ${names[r]}, tint ${i + 1}`, a => layers.background(a, r, TINTS[r][i]), a => layers.bottom(a, r), a => layers.middle(a, r), a => layers.top(a, r));
  put(`layers/${names[r]}-background`, `Spine background, ${names[r]}, to be tinted`, a => layers.background(a, r, ['#ffffff', '#ececec', '#b8b8b8']));
  for (const l of ['top', 'middle', 'bottom']) put(`layers/${names[r]}-${l}`, `Spine ${l}, ${names[r]}`, a => layers[l](a, r));
}
put('empty', 'Empty place on a shelf', () => P('M3 31Q3 24 10 24H22Q29 24 29 31V111Q29 118 22 118H10Q3 118 3 111Z', '#2a0a6614', { stroke: '#8f7fd0', 'stroke-width': 2.2, 'stroke-dasharray': '6 5.5', 'stroke-linecap': 'round' }));
