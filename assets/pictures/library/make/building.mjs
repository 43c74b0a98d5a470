// Draws the eight parts of the library in all their levels:  node assets/pictures/library/make/building.mjs
import fs from 'fs';
import { fileURLToPath } from 'url';
import { Art, P, S, R, C, E, G, star4, star5, flame, num } from './art.mjs';
const OUT = fileURLToPath(new URL('../building', import.meta.url));
fs.mkdirSync(OUT, { recursive: true });
const W = 640, H = 560;
// Left, top, width and height of each part within W x H, in all its levels.
const ROOM = { antenna: [112, 117, 137, 364], base: [199, 166, 242, 324], battery: [514, 385, 126, 146], entrance: [216, 343, 208, 174],
  generator: [411, 334, 136, 167], laboratory: [103, 337, 120, 164], observatory: [201, 35, 238, 438], storage: [5, 330, 116, 204] };
const WALL = ['#fffdf6', '#fff1dd', '#dfc3df'], CORAL = ['#ffab9b', '#f85d6c', '#b32a66'], VIOLET = ['#b79cff', '#7446ea', '#4119ab'],
  GOLD = ['#fff6b0', '#ffcd2e', '#e08a10'], MINT = ['#c4ffe6', '#3fdcab', '#0b8a78'], STEEL = ['#ffffff', '#d8cff8', '#8e80cf'], WOOD = ['#e2a676', '#b56f48', '#77403c'],
  SKY = ['#d3f4ff', '#4fc3ff', '#1c6fd0'], PINK = ['#ffc6e2', '#ff6fb4', '#c22f86'], ORANGE = ['#ffd08a', '#ff9a3c', '#d2610f'];
const INK = '#4a1f7a';
// places on the planet: x, y of the ground and the lean
const PLACE = { storage: [68, 518, -10], laboratory: [168, 490, -6], antenna: [216, 478, -4], generator: [474, 490, 6], battery: [570, 518, 11], center: [320, 472, 0] };
const at = (k, ...s) => { const [x, y, a] = PLACE[k]; return G(`translate(${x} ${y}) rotate(${a})`, ...s); };
const shadow = (w, x = 0) => E(x, 1, w, w * .13, '#0a4a5a55');
// a wall that bulges a little: w at the top, b at the foot, h high
const wall = (a, w, b, h, cols = WALL, x = 0) => { const d = `M${x - w} ${-h}H${x + w}C${x + w + 1} ${-h * .6} ${x + b} ${-h * .3} ${x + b} -5Q${x} 7 ${x - b} -5C${x - b} ${-h * .3} ${x - w - 1} ${-h * .6} ${x - w} ${-h}Z`;
  return P(d, a.side([cols[0], [cols[1], .45], cols[2]])) + `<g ${a.clip(P(d, '#000000'))}>` + P(`M${x - b} -22Q${x} -10 ${x + b} -22V10H${x - b}Z`, '#b57ab833') + '</g>'; };
const pane = (a, x, y, r) => C(x, y + 1.5, r + 4, '#8a5aa0') + C(x, y, r + 3.5, a.lin(['#c99bd0', '#8a5aa0'])) + C(x, y, r, a.rad(['#fffbe0', '#ffe27a', '#ffb84a'], .5, .35, .7)) + S(`M${x} ${y - r}V${y + r}M${x - r} ${y}H${x + r}`, '#9c6ab0', 2.6);
const arch = (a, x, y, w, h, books = true) => { // window with a round top, its foot at y
  const d = `M${x - w} ${y}V${y - h + w}A${w} ${w} 0 0 1 ${x + w} ${y - h + w}V${y}Z`, o = 4, f = `M${x - w - o} ${y + o}V${y - h + w}A${w + o} ${w + o} 0 0 1 ${x + w + o} ${y - h + w}V${y + o}Z`;
  const b = []; if (books) { const cols = ['#f4566a', '#7446ea', '#2fb7e8', '#ff9a3c', '#22b98c']; const n = Math.max(3, Math.floor(w * 2 / 5)); const bw = w * 2 / n; for (let i = 0; i < n; i++) { const hh = 9 + (i * 7 % 5); b.push(R(x - w + i * bw + .4, y - hh, bw - .8, hh, 1.2, cols[(i + Math.round(x)) % 5 < 0 ? 0 : Math.abs(i + Math.round(x)) % 5], { opacity: .82 })); } }
  return P(f, a.lin(['#cfa2d6', '#8a5aa0'])) + P(d, a.lin(['#fff9d6', '#ffdf78', '#ffb84a'])) + `<g ${a.clip(P(d, '#000000'))}>${b.join('')}</g>` + S(`M${x} ${y - h + 1}V${y}M${x - w} ${y - h + w}H${x + w}`, '#9c6ab0', 2.4); };
const sheen = (x, y, rx, ry, rot, o = .55) => E(x, y, rx, ry, '#ffffff', { opacity: o, transform: `rotate(${rot} ${x} ${y})` });
// roof: a book laid open over the house. t half width at the ridge, b half width at the eaves
const bookRoof = (a, x, top, bot, t, b, cols, gold = false) => {
  const h = bot - top, k = Math.min(1, b / 110), q = 16 * k;
  const face = `M${x - t} ${top}L${num(x - b - 4 * k)} ${num(bot - q)}Q${num(x - b - 9 * k)} ${bot} ${num(x - b + 8 * k)} ${bot}H${num(x + b - 8 * k)}Q${num(x + b + 9 * k)} ${bot} ${num(x + b + 4 * k)} ${num(bot - q)}L${x + t} ${top}Z`;
  const ph = 20 * k + 3, pages = `M${num(x - b + 6 * k)} ${bot - 4}H${num(x + b - 6 * k)}L${num(x + b - 10 * k)} ${num(bot + ph - 5)}Q${num(x + b - 11 * k)} ${num(bot + ph)} ${num(x + b - 18 * k)} ${num(bot + ph)}H${num(x - b + 18 * k)}Q${num(x - b + 11 * k)} ${num(bot + ph)} ${num(x - b + 10 * k)} ${num(bot + ph - 5)}Z`;
  const lines = [.42, .62, .82].slice(k < .6 ? 1 : 0).map(f => S(`M${num(x - b + 11 * k)} ${num(bot + ph * f)}H${num(x + b - 11 * k)}`, '#c3b1ea', 1.7)).join('');
  const in1 = 13 * k + 2, edge = `M${num(x - t + in1 * .9)} ${top + 10}L${num(x - b + in1)} ${num(bot - in1 - 4 * k)}Q${num(x - b + in1 - 2)} ${num(bot - in1 + 4 * k)} ${num(x - b + in1 + 8 * k)} ${num(bot - in1 + 4 * k)}H${num(x + b - in1 - 8 * k)}Q${num(x + b - in1 + 2)} ${num(bot - in1 + 4 * k)} ${num(x + b - in1)} ${num(bot - in1 - 4 * k)}L${num(x + t - in1 * .9)} ${top + 10}`;
  return P(pages, a.lin(['#e3d6f6', '#ffffff', '#efe7fb'])) + lines
    + P(face, cols[2], { transform: 'translate(0 5)' }) + P(face, a.rad(cols, .34, .02, 1.08))
    + `<g ${a.clip(P(face, '#000000'))}>` + S(edge, gold ? '#ffd75a' : '#ffffff70', gold ? 3.6 * k + .4 : 3)
    + (gold ? P(`M${num(x - b - 14)} ${num(bot - 34 * k)}L${num(x - b + 34 * k)} ${bot + 6}H${x - b - 14}Z`, a.lin(GOLD)) + P(`M${num(x + b + 14)} ${num(bot - 34 * k)}L${num(x + b - 34 * k)} ${bot + 6}H${x + b + 14}Z`, a.lin(GOLD)) : '')
    + sheen(x - (t + b) / 2 + 24 * k, top + h * .42, 6 * k + 1, 22 * k, 22, .55) + '</g>'
    + R(x - t - 7 * k, top - 10 * k, t * 2 + 14 * k, 19 * k, 9.5 * k, cols[2]) + R(x - t - 7 * k, top - 12 * k, t * 2 + 14 * k, 18 * k, 9 * k, a.lin([cols[0], cols[1]])) + R(x - t + 4 * k, top - 9 * k, 16 * k, 4 * k, 2 * k, '#ffffff99')
    + R(x - t + 25 * k, top - 12 * k, 7 * k, 18 * k, 0, gold ? '#ffd75a' : '#ffffff90') + R(x + t - 32 * k, top - 12 * k, 7 * k, 18 * k, 0, gold ? '#ffd75a' : '#ffffff90');
};
const ribbon = (x, y, h, c = '#ffcf2e', lip = '#dd8a10') => P(`M${x - 8} ${y}H${x + 8}V${y + h}L${x} ${y + h - 8}L${x - 8} ${y + h}Z`, lip, { transform: 'translate(0 3)' }) + P(`M${x - 8} ${y}H${x + 8}V${y + h}L${x} ${y + h - 8}L${x - 8} ${y + h}Z`, c) + P(`M${x - 8} ${y}H${x - 4}V${y + h - 4}L${x - 8} ${y + h}Z`, '#ffffff66');
const crest = (a, x, y, r) => C(x, y + 3, r + 4, '#a4550c') + C(x, y, r + 4, a.lin(GOLD)) + C(x, y, r - 1, a.lin(['#5a2bd0', '#3b1199'])) + flame(x - r * .02, y + r * .66, r * 1.45, '#ffde00', '#ff9a2e', '#fff8c8');
const candle = (a, x, y, h, w = 9) => R(x - w, y - h, w * 2, h, 5, a.side(['#ffffff', '#cfeee6', '#7fd0c4'])) + P(`M${x - w} ${y - h + 6}V${y - h + 14}q3 5 6 0V${y - h + 9}H${x}V${y - h + 17}q4 6 ${w} 0V${y - h + 5}Z`, '#ffffff') + E(x, y - h + 3, w, 4, '#e5fbf5') + C(x, y - h - 14, 27, a.glow('#ffd84a', .75)) + flame(x, y - h + 1, 27, '#ffbf1a', '#fff3a0', '#ffffff');
const pot = (a, x, y, k = 1) => G(`translate(${x} ${y}) scale(${k})`, C(-5, -20, 9, a.rad(['#d9ffb0', '#5fd08a', '#1a8f80'])), C(6, -22, 10, a.rad(['#d9ffb0', '#5fd08a', '#1a8f80'])), C(0, -29, 10, a.rad(['#e6ffb8', '#73da8e', '#1f9a84'])), C(-3, -27, 2.2, '#ff8ac4'), C(7, -24, 2.2, '#ff8ac4'), P('M-11 -15H11L8 0Q0 3 -8 0Z', a.side(['#ffb39a', '#e8655f', '#a83058'])), R(-12.5, -17, 25, 6, 3, '#ff9a86'));
const write = (name, title, draw) => { const a = new Art(W, H, title); draw(a); [a.x, a.y, a.w, a.h] = ROOM[name.split('-')[0]] ?? [0, 0, W, H]; fs.writeFileSync(`${OUT}/${name}.svg`, a.toString()); };

/* ---------- base ---------- */
write('base-1', 'Library base, level 1', a => a.add(at('center', shadow(112),
  candle(a, 62, -196, 40),
  wall(a, 82, 90, 108), arch(a, -59, -34, 14, 42), arch(a, 59, -34, 14, 42), R(-79, -32, 40, 7, 3.5, '#c58bb8'), R(39, -32, 40, 7, 3.5, '#c58bb8'),
  bookRoof(a, 0, -198, -118, 82, 108, CORAL), ribbon(84, -100, 34), crest(a, 0, -156, 23))));
write('base-2', 'Library base, level 2', a => a.add(at('center', shadow(116),
  candle(a, 80, -238, 26, 9), candle(a, -80, -238, 18, 8),
  wall(a, 86, 93, 148), arch(a, -58, -98, 13, 36), arch(a, 58, -98, 13, 36), arch(a, -20, -98, 13, 36), arch(a, 20, -98, 13, 36),
  R(-96, -93, 192, 12, 6, '#b0650c'), R(-96, -96, 192, 11, 5.5, a.lin(GOLD)), ...[-84, -63, -42, -21, 0, 21, 42, 63, 84].map(x => C(x, -90.5, 2.4, '#fff9d6')),
  arch(a, -66, -34, 13, 40), arch(a, 66, -34, 13, 40), R(-84, -32, 36, 7, 3.5, '#ffcf5c'), R(48, -32, 36, 7, 3.5, '#ffcf5c'),
  bookRoof(a, 0, -240, -152, 86, 114, CORAL, true), ribbon(88, -134, 40), crest(a, 0, -194, 27))));

/* ---------- entrance ---------- */
const leafDoor = (a, w, h, cols, x = 0) => P(`M${x - w} 0V${-h + w}A${w} ${w} 0 0 1 ${x + w} ${-h + w}V0Z`, a.side(cols));
write('entrance-1', 'Entrance, level 1', a => a.add(at('center',
  P('M-30 4V-50A30 30 0 0 1 30 -50V4Z', '#7c4a8e'), P('M-27 4V-50A27 27 0 0 1 27 -50V4Z', a.lin(['#d9a8dc', '#9a66ac'])),
  G('translate(0 4)', leafDoor(a, 20, 76, ['#e2a676', '#b56f48', '#8a4c42']), S('M-7 0V-74M7 0V-74', '#8a4c4266', 2), C(12, -34, 3.4, '#ffde5c'), C(0, -56, 7.5, '#ffe27a'), S('M0 -63V-49M-7 -56H7', '#8a4c42', 2)),
  R(-34, 2, 68, 9, 4.5, '#8f7fd0'), R(-34, 0, 68, 8, 4, a.lin(['#f6f1ff', '#cabdf0'])),
  pot(a, 47, 9, .85))));
write('entrance-2', 'Entrance, level 2', a => a.add(at('center',
  R(-48, -70, 12, 76, 5, a.side(STEEL)), R(36, -70, 12, 76, 5, a.side(STEEL)), R(-51, -74, 18, 8, 3, '#ffffff'), R(33, -74, 18, 8, 3, '#ffffff'), R(-51, 0, 18, 7, 3, '#e9e2ff'), R(33, 0, 18, 7, 3, '#e9e2ff'),
  P('M-34 4V-50A34 34 0 0 1 34 -50V4Z', a.lin(['#b98ad0', '#7c4a8e'])),
  G('translate(0 4)', leafDoor(a, 27, 82, ['#8a5cf6', '#6a3fe0', '#4119ab']), S('M0 0V-82', '#34129c', 3), P('M-20 -40H-6V-56Q-14 -62 -20 -52Z', '#ffe27a'), P('M20 -40H6V-56Q14 -62 20 -52Z', '#ffe27a'), R(-20, -30, 14, 22, 4, '#ffffff2e'), R(6, -30, 14, 22, 4, '#ffffff2e'), C(-5, -34, 3.2, '#ffde5c'), C(5, -34, 3.2, '#ffde5c')),
  // awning
  P('M-50 -84H50L62 -62H-62Z', a.lin(CORAL)), ...[0, 1, 2, 3, 4, 5].map(i => P(`M${num(-62 + i * 20.7)} -63h20.7v5a10.3 10.3 0 0 1 -20.7 0Z`, i % 2 ? '#fff4ee' : '#f2566a')), ...[1, 3, 5].map(i => P(`M${num(-50 + i * 16.7)} -84h16.7l${num((i - 2) * 2 + 2 - 1)} 22h-20.7Z`, '#fff4ee')),
  R(-52, -88, 104, 8, 4, '#ffd75a'),
  R(-44, 11, 88, 9, 4.5, '#8f7fd0'), R(-44, 9, 88, 8, 4, a.lin(['#f6f1ff', '#cabdf0'])), R(-38, 3, 76, 8, 4, a.lin(['#ffffff', '#d9cef6'])),
  pot(a, -64, 12, .95), pot(a, 64, 12, .95))));
write('entrance-3', 'Entrance, level 3', a => a.add(at('center',
  E(0, 22, 72, 22, a.glow('#ffe27a', .55)),
  ...[-1, 1].map(s => G(`translate(${s * 47} 0)`, R(-9, -78, 18, 86, 6, a.side(['#fffbe0', '#ffd75a', '#d98a1a'])), R(-13, -84, 26, 10, 4, a.lin(GOLD)), R(-13, 0, 26, 9, 4, a.lin(GOLD)), S('M-3 -70V-6M3 -70V-6', '#c2740c55', 2))),
  P('M-38 6V-52A38 38 0 0 1 38 -52V6Z', a.lin(['#7a3fc0', '#4119ab'])),
  P('M-31 6V-52A31 31 0 0 1 31 -52V6Z', a.lin(['#fffbe0', '#ffe27a', '#ffb02e'])),
  // leaves of the open door
  P('M-31 6V-52Q-30 -66 -20 -76L-16 -60V0Z', a.side(['#6a3fe0', '#9a74ff'])), P('M31 6V-52Q30 -66 20 -76L16 -60V0Z', a.side(['#9a74ff', '#6a3fe0'])), C(-19, -30, 3, '#ffde5c'), C(19, -30, 3, '#ffde5c'),
  R(-10, -34, 4, 24, 1.5, '#f4566a', { opacity: .55 }), R(-5, -30, 4, 20, 1.5, '#2fb7e8', { opacity: .55 }), R(0, -36, 4, 26, 1.5, '#7446ea', { opacity: .5 }), R(5, -31, 4, 21, 1.5, '#22b98c', { opacity: .55 }),
  P('M-60 -86Q0 -132 60 -86V-78H-60Z', '#b0650c'), P('M-60 -90Q0 -136 60 -90V-83H-60Z', a.lin(GOLD)), P('M-46 -90Q0 -122 46 -90Z', a.lin(['#7446ea', '#4a1fb8'])), star5(-24, -97, 5, '#ffe27a'), star5(24, -97, 5, '#ffe27a'), crest(a, 0, -108, 16),
  // steps and carpet
  R(-56, 18, 112, 11, 5.5, '#7f6fc4'), R(-56, 16, 112, 9, 4.5, a.lin(['#ffffff', '#cabdf0'])), R(-48, 9, 96, 9, 4.5, a.lin(['#ffffff', '#d9cef6'])), R(-40, 2, 80, 9, 4.5, a.lin(['#ffffff', '#e6defa'])),
  P('M-15 3H15L24 31Q0 38 -24 31Z', a.lin(['#ff7d8a', '#e0345c'])), S('M-12 4L-19 31M12 4L19 31', '#ffd75a', 2.4),
  ...[-1, 1].map(s => G(`translate(${s * 76} 20)`, R(-3, -46, 6, 46, 3, a.side(VIOLET)), R(-9, -3, 18, 7, 3.5, '#4119ab'), C(0, -58, 27, a.glow('#ffd84a', .75)), R(-9, -70, 18, 24, 6, a.lin(['#fffbe0', '#ffde5c'])), R(-11, -74, 22, 7, 3.5, '#4119ab'), R(-11, -49, 22, 6, 3, '#4119ab'), flame(0, -50, 17, '#ff9a2e', '#fff3a0'))))));

/* ---------- laboratory ---------- */
const tile = (a, x, y, s, rot, letter) => G(`translate(${x} ${y}) rotate(${rot}) scale(${s})`, R(-10, -8, 20, 20, 6, '#bdb2ee'), R(-10, -10, 20, 20, 6, '#ffffff'), S(letter, '#3b008a', 3.4));
const LA = 'M-4 4L0 -6L4 4M-2.6 1H2.6', LB = 'M-3 -6V4H1A2.6 2.6 0 0 0 1 -1H-3H.6A2.4 2.4 0 0 0 .6 -6Z', LC = 'M4 -4A5 5 0 1 0 4 2', LX = 'M-3.5 -6L3.5 4M3.5 -6L-3.5 4';
const bulb = (a, x, y, r, liquid, parts) => { const c = C(x, y, r, '#000000'); return C(x, y, r, '#e6dcff55') + `<g ${a.clip(c)}>` + P(`M${x - r} ${y - r * .12}Q${x - r * .5} ${y - r * .36} ${x} ${y - r * .12}T${x + r} ${y - r * .12}V${y + r}H${x - r}Z`, a.lin(liquid)) + S(`M${x - r} ${y - r * .12}Q${x - r * .5} ${y - r * .36} ${x} ${y - r * .12}T${x + r} ${y - r * .12}`, '#ffffffaa', 3) + parts + '</g>' + C(x, y, r - 1.5, 'none', { stroke: '#ffffffc0', 'stroke-width': 4 }) + S(`M${num(x - r * .68)} ${num(y - r * .2)}A${num(r * .72)} ${num(r * .72)} 0 0 1 ${num(x - r * .2)} ${num(y - r * .68)}`, '#ffffffe0', 6) + C(x - r * .66, y + r * .08, 3, '#ffffffe0'); };
write('laboratory-1', 'Laboratory, level 1', a => a.add(at('laboratory', G('scale(0.98)', shadow(50),
  R(-9, -118, 18, 30, 4, '#e6dcff88'), bulb(a, 0, -56, 38, MINT, C(-14, -38, 4, '#ffffff88') + C(14, -44, 5.5, '#ffffff66') + C(4, -30, 3, '#ffffff88') + tile(a, 1, -48, .95, -10, LA)),
  R(-9, -116, 18, 28, 3, '#ffffff30'), S('M-9 -112V-91M9 -112V-91', '#ffffffb0', 3), R(-14, -120, 28, 9, 4.5, a.lin(GOLD)), C(3, -132, 5, '#7ff0c8'), C(-5, -144, 3.6, '#a8ffe0'), C(5, -153, 2.4, '#c4ffe6'),
  P('M-38 -24H38L44 -2Q0 8 -44 -2Z', '#34129c'), P('M-36 -27H36L42 -6Q0 4 -42 -6Z', a.side(VIOLET)), R(-39, -32, 78, 9, 4.5, a.lin(GOLD)), C(-20, -14, 3.5, '#ffde5c'), C(0, -12, 3.5, '#7ff0c8'), C(20, -14, 3.5, '#ff8ac4')))));
write('laboratory-2', 'Laboratory, level 2', a => a.add(at('laboratory', G('scale(0.86)', shadow(62),
  // cone flask at the back
  G('translate(-44 -22)', P('M-7 -76H7V-50L26 -8Q27 0 18 0H-18Q-27 0 -26 -8L-7 -50Z', '#e6dcff66'), `<g ${a.clip(P('M-7 -76H7V-50L26 -8Q27 0 18 0H-18Q-27 0 -26 -8L-7 -50Z', '#000000'))}>`, P('M-30 -30Q-14 -38 0 -30T30 -30V4H-30Z', a.lin(PINK)), C(-8, -16, 4, '#ffffff88'), C(8, -22, 3, '#ffffff88'), '</g>', S('M-7 -74V-50L-25 -8Q-26 -1 -18 -1H18Q26 -1 25 -8L7 -50V-74', '#ffffffc0', 3.4), R(-11, -80, 22, 8, 4, a.lin(GOLD)), C(0, -92, 5, '#ff9ccb'), C(-7, -102, 3.4, '#ffc6e2')),
  S('M8 -146C10 -176 52 -170 50 -140V-26', '#4119ab', 11), S('M8 -146C10 -176 52 -170 50 -140V-26', '#9a74ff', 7), S('M50 -112H50M50 -84H50M50 -56H50', '#ffde5c', 12),
  R(-2, -148, 20, 34, 4, '#e6dcff88'), bulb(a, 8, -72, 47, MINT, C(-14, -48, 5, '#ffffff88') + C(34, -54, 6, '#ffffff66') + C(6, -38, 3.5, '#ffffff88') + tile(a, -8, -70, 1, -14, LA) + tile(a, 24, -62, 1, 12, LB) + tile(a, 6, -46, .85, 4, LC)),
  S('M-2 -140V-116M18 -140V-116', '#ffffffb0', 3), R(-8, -150, 32, 10, 5, a.lin(GOLD)),
  P('M-64 -24H50L56 -2Q-4 9 -70 -2Z', '#34129c'), P('M-62 -28H48L54 -6Q-4 5 -68 -6Z', a.side(VIOLET)), R(-65, -33, 116, 10, 5, a.lin(GOLD)), ...[-46, -26, -6, 14, 34].map((x, i) => C(x, -13, 4, ['#ffde5c', '#7ff0c8', '#ff8ac4', '#7fd8ff', '#ffde5c'][i]))))));

/* ---------- observatory (stands behind the base) ---------- */
const scope = (a, x, y, k, rot, gold) => G(`translate(${x} ${y}) rotate(${rot}) scale(${k})`, R(-10, -13, 44, 26, 9, a.lin(gold ? ['#b79cff', '#7446ea', '#4119ab'] : ['#d8cff8', '#a493dc', '#6f60b4'])), R(28, -17, 40, 34, 9, a.lin(gold ? GOLD : STEEL)), R(62, -20, 14, 40, 7, a.lin(gold ? ['#ff9ccb', '#ef3f8f', '#b02a78'] : VIOLET)), E(76, 0, 6, 17, a.rad(['#ffffff', '#8fe0ff', '#2b8fe0'], .4, .3, .8)), R(32, -13, 26, 5, 2.5, '#ffffffa0'));
const tower = (a, w, top, cols = WALL) => P(`M${-w} ${top}H${w}L${w + 6} 0H${-w - 6}Z`, a.side([cols[0], [cols[1], .45], cols[2]]));
const dome = (a, y, r, cols, slit) => P(`M${-r} ${y}A${r} ${r} 0 0 1 ${r} ${y}Z`, a.rad(cols, .32, .12, 1.05)) + `<g ${a.clip(P(`M${-r} ${y}A${r} ${r} 0 0 1 ${r} ${y}Z`, '#000000'))}>` + P(slit, '#1d005e') + sheen(-r * .5, y - r * .58, r * .12, r * .26, 38, .6) + '</g>';
write('observatory-1', 'Observatory, level 1', a => a.add(at('center', tower(a, 34, -236), pane(a, 0, -218, 9),
  scope(a, 10, -268, .62, -38), dome(a, -238, 42, SKY, 'M2 -238L14 -286L34 -276L22 -238Z'), scope(a, 16, -262, .62, -38), R(-47, -243, 94, 11, 5.5, '#8e80cf'), R(-47, -245, 94, 10, 5, a.lin(['#ffffff', '#d8cff8'])))));
write('observatory-2', 'Observatory, level 2', a => a.add(at('center', tower(a, 42, -250), R(-46, -226, 92, 7, 3.5, '#ffd75a'), pane(a, -20, -238, 8), pane(a, 20, -238, 8),
  dome(a, -256, 54, SKY, 'M2 -256L18 -318L44 -304L30 -256Z'), scope(a, 20, -288, .86, -40, true), R(-60, -262, 120, 13, 6.5, '#b0650c'), R(-60, -265, 120, 12, 6, a.lin(GOLD)), ...[-44, -22, 0, 22, 44].map(x => C(x, -259, 2.6, '#fff9d6')), S('M-12 -308V-326', '#7446ea', 4), star5(-12, -333, 7, '#ffde5c'))));
write('observatory-3', 'Observatory, level 3', a => a.add(at('center',
  C(0, -318, 118, a.glow('#9a74ff', .5)),
  tower(a, 50, -268), R(-54, -244, 108, 8, 4, '#ffd75a'), arch(a, -26, -246, 9, 20, false), arch(a, 26, -246, 9, 20, false), arch(a, 0, -246, 9, 22, false),
  // far half of the ring
  S('M-92 -322C-84 -346 84 -374 96 -348', '#ffd75a66', 7),
  dome(a, -280, 66, ['#d9f7ff', '#45bdfb', '#1560c4'], 'M2 -280L22 -356L54 -338L38 -280Z'), star5(-34, -302, 5, '#ffe27a'), star5(-12, -322, 4, '#ffe27a'), star5(-18, -294, 3, '#ffffff'), scope(a, 26, -318, 1.08, -42, true),
  S('M-92 -322C-98 -300 60 -312 96 -348', '#b0650c', 8), S('M-92 -324C-98 -302 60 -314 96 -350', '#ffd75a', 6.5), C(-70, -310, 9, a.rad(CORAL)), C(64, -327, 7, a.rad(PINK)),
  R(-72, -287, 144, 15, 7.5, '#b0650c'), R(-72, -290, 144, 14, 7, a.lin(GOLD)), ...[-54, -36, -18, 0, 18, 36, 54].map(x => C(x, -283, 2.8, '#fff9d6')), S('M-14 -344V-366', '#7446ea', 4.5), star5(-14, -375, 9, '#ffde5c'))));

/* ---------- generator ---------- */
const gear = (a, x, y, r, n, cols, hole = .42) => { let d = ''; for (let i = 0; i < n; i++) { const t = i * 2 * Math.PI / n, w = Math.PI / n; for (const [q, o] of [[r * .8, -w * .9], [r, -w * .5], [r, w * .5], [r * .8, w * .9]]) d += (d ? 'L' : 'M') + num(x + q * Math.cos(t + o)) + ' ' + num(y + q * Math.sin(t + o)); } return P(d + 'Z', cols[2], { transform: 'translate(0 3)', stroke: cols[2], 'stroke-width': 3, 'stroke-linejoin': 'round' }) + P(d + 'Z', a.lin(cols), { stroke: cols[1], 'stroke-width': 3, 'stroke-linejoin': 'round' }) + C(x, y, r * .56, cols[2]) + C(x, y, r * hole, a.lin(['#fffbe0', '#ffde5c'])); };
write('generator-1', 'Generator, level 1', a => a.add(at('generator', G('scale(0.98)', shadow(52),
  R(14, -108, 20, 40, 6, a.side(STEEL)), R(10, -112, 28, 10, 5, '#ffde5c'), star4(24, -126, 10, '#fff3a0'), star4(34, -140, 6, '#ffd84a'), star4(18, -146, 4.5, '#ffe98a'),
  P('M-42 -2V-44Q-42 -82 -2 -82Q38 -82 38 -44V-2Q0 8 -42 -2Z', '#a8480c'), P('M-42 -6V-46Q-42 -84 -2 -84Q38 -84 38 -46V-6Q0 4 -42 -6Z', a.rad(ORANGE, .3, .1, 1.05)), sheen(-26, -64, 5, 12, 32, .6),
  C(-2, -42, 25, '#8a3a10'), C(-2, -43, 24, a.lin(GOLD)), C(-2, -43, 18, '#2b0a86'), C(-2, -43, 18, a.glow('#ff9a2e', .9)), flame(-2, -29, 28, '#ffbf1a', '#fff3a0', '#ffffff'),
  gear(a, 42, -20, 17, 8, STEEL)))));
write('generator-2', 'Generator, level 2', a => a.add(at('generator', G('scale(0.84)', shadow(62),
  ...[[-34, -126, 44], [30, -138, 60]].map(([x, y, h]) => R(x - 11, y, 22, h, 6, a.side(STEEL)) + R(x - 15, y - 5, 30, 11, 5.5, a.lin(GOLD)) + R(x - 11, y + 16, 22, 6, 0, '#f4566a')), star4(-34, -146, 12, '#fff3a0'), star4(-24, -162, 7, '#ffd84a'), star4(30, -160, 14, '#fff3a0'), star4(42, -178, 8, '#ffd84a'), star4(22, -182, 5, '#ffe98a'),
  P('M-54 -2V-56Q-54 -100 0 -100Q54 -100 54 -56V-2Q0 10 -54 -2Z', '#a8480c'), P('M-54 -7V-58Q-54 -103 0 -103Q54 -103 54 -58V-7Q0 5 -54 -7Z', a.rad(ORANGE, .3, .1, 1.05)), sheen(-36, -78, 6, 15, 32, .6), R(-54, -20, 108, 8, 0, '#ffd75a'),
  C(0, -52, 35, '#8a3a10'), C(0, -54, 34, a.lin(GOLD)), C(0, -54, 26, '#2b0a86'), C(0, -54, 26, a.glow('#ff9a2e', 1)), flame(1, -34, 41, '#ffbf1a', '#fff3a0', '#ffffff'), ...[0, 1, 2, 3, 4, 5, 6, 7].map(i => C(num(30 * Math.cos(i * .785)), num(-54 + 30 * Math.sin(i * .785)), 2.2, '#a8480c')),
  gear(a, 60, -24, 22, 9, STEEL), gear(a, -58, -16, 15, 8, VIOLET)))));

/* ---------- battery ---------- */
const cell = (a, x, y, w, h, fill, cols = MINT) => { const d = `M${x - w} ${y - 8}V${y - h + w}A${w} ${w} 0 0 1 ${x + w} ${y - h + w}V${y - 8}Q${x} ${y + 4} ${x - w} ${y - 8}Z`, ly = y - 8 - (h - 14) * fill;
  return R(x - 7, y - h - 9, 14, 14, 4, a.lin(GOLD)) + P(d, '#2a0a66cc') + `<g ${a.clip(P(d, '#000000'))}>` + R(x - w, ly, w * 2, h, 0, a.side([cols[0], cols[1], cols[2]])) + E(x, ly, w, 4.5, cols[0]) + S(`M${x - w} ${y - h * .38}H${x + w}M${x - w} ${y - h * .68}H${x + w}`, '#ffffff40', 2) + '</g>' + P(d, 'none', { stroke: '#ffffffd0', 'stroke-width': 3.6 }) + S(`M${num(x - w * .5)} ${num(y - h + w * .9)}V${num(y - h * .42)}`, '#ffffffd0', 4.5) + P(`M${x + 3} ${num(y - h * .66)}l-10 15h7l-3 13l11 -17h-7Z`, '#ffffff'); };
const foot = (a, w, n) => P(`M${-w} -15H${w}L${w + 5} 0Q0 8 ${-w - 5} 0Z`, '#34129c') + P(`M${-w} -18H${w}L${w + 5} -4Q0 4 ${-w - 5} -4Z`, a.side(VIOLET)) + R(-w - 3, -23, w * 2 + 6, 9, 4.5, a.lin(STEEL));
write('battery-1', 'Battery, level 1', a => a.add(at('battery', shadow(32), cell(a, 0, -12, 20, 74, .55), foot(a, 23))));
write('battery-2', 'Battery, level 2', a => a.add(at('battery', G('scale(0.92)', shadow(48), cell(a, -20, -12, 19, 70, .7), cell(a, 21, -12, 20, 94, .78, SKY), S('M-20 -92C-20 -112 -4 -118 8 -112', '#ffde5c', 3.4), foot(a, 42)))));
write('battery-3', 'Battery, level 3', a => a.add(at('battery', G('scale(0.8)', shadow(60), C(0, -70, 82, a.glow('#7ff0c8', .5)), cell(a, -38, -12, 18, 76, .92), cell(a, 38, -12, 18, 76, .92, PINK), cell(a, 0, -12, 22, 116, .95, SKY),
  S('M-38 -98C-38 -124 -24 -136 -8 -136', '#ffde5c', 4), S('M38 -98C38 -124 24 -136 8 -136', '#ffde5c', 4), star4(-48, -118, 8, '#fff3a0'), star4(50, -122, 9, '#fff3a0'), star4(0, -156, 12, '#ffffff'), foot(a, 58), R(-61, -24, 122, 9, 4.5, a.lin(GOLD)), ...[-40, -20, 0, 20, 40].map(x => C(x, -8, 3, '#7ff0c8'))))));

/* ---------- storage ---------- */
const lying = (a, x, y, w, h, cols, dx = 0) => R(x - w + dx, y - h, w * 2, h, 4, cols[2]) + R(x - w + dx, y - h, w * 2, h - 2.5, 4, a.lin([cols[0], cols[1]])) + P(`M${x + w + dx - 9} ${y - h + 2.5}H${x + w + dx}V${y - 4.5}H${x + w + dx - 9}Z`, '#fff9f0') + S(`M${x + w + dx - 8} ${y - h / 2 - 1}H${x + w + dx - 1}`, '#cbb8e2', 1.4) + R(x - w + dx + 8, y - h, 4, h - 2.5, 0, '#ffffff77');
const crate = (a, x, y, w, h) => R(x - w, y - h + 3, w * 2, h, 5, '#5e2f34') + R(x - w, y - h, w * 2, h, 5, a.side(WOOD)) + S(`M${x - w + 5} ${y - h / 2}H${x + w - 5}`, '#77403c88', 2.4) + R(x - w, y - h, w * 2, 7, 3.5, '#efbd90') + R(x - w, y - 7, w * 2, 7, 3.5, '#a8643f') + R(x - w, y - h, 8, h, 4, '#d99a6c') + R(x + w - 8, y - h, 8, h, 4, '#9a5840') + star5(x, y - h / 2, 6, '#ffde9a');
const sticking = (a, x, y, list) => list.map(([dx, h, w, rot, cols]) => G(`translate(${x + dx} ${y}) rotate(${rot})`, R(-w / 2, -h, w, h + 8, 3, a.side([cols[0], cols[1], cols[2]])), R(-w / 2, -h + 6, w, 3.4, 0, '#ffffff88'))).join('');
write('storage-1', 'Storage, level 1', a => a.add(at('storage', G('scale(0.95)', shadow(44), sticking(a, 4, -36, [[-18, 24, 10, -6, CORAL], [-7, 30, 10, 2, SKY], [5, 22, 10, -3, GOLD], [17, 27, 10, 8, VIOLET]]), crate(a, 4, 0, 30, 38), lying(a, -40, 2, 16, 11, PINK), lying(a, -39, -9, 13, 10, MINT, 2)))));
write('storage-2', 'Storage, level 2', a => a.add(at('storage', G('scale(0.86)', shadow(54),
  wall(a, 34, 37, 62, WALL, 2), P('M-20 -2V-34Q-20 -42 -12 -42H16Q24 -42 24 -34V-2Q2 4 -20 -2Z', '#7c4a8e'), P('M-16 -2V-32Q-16 -38 -10 -38H14Q20 -38 20 -32V-2Q2 3 -16 -2Z', a.side(WOOD)), S('M-14 -36L18 -4M18 -36L-14 -4', '#f0c49a', 4), 
  bookRoof(a, 2, -100, -64, 34, 47, PINK), sticking(a, -42, -22, [[-8, 16, 8, -8, CORAL], [0, 20, 8, 3, GOLD], [8, 15, 8, 9, VIOLET]]), crate(a, -42, 4, 17, 26), lying(a, 46, 2, 15, 10, PINK), lying(a, 46, -8, 12, 9, GOLD, -2), lying(a, 46, -17, 13, 9, MINT, 1)))));
write('storage-3', 'Storage, level 3', a => a.add(at('storage', G('scale(0.8)', shadow(62),
  // a tower of books under a cap
  wall(a, 36, 39, 150, WALL, 2), ...[0, 1, 2].map(i => { const y = -18 - i * 42; const cols = [['#f4566a', '#2fb7e8', '#ff9a3c', '#7446ea', '#22b98c', '#ff6fb4'], ['#7446ea', '#ffb92e', '#22b98c', '#f4566a', '#ff6fb4', '#2fb7e8'], ['#22b98c', '#ff6fb4', '#2fb7e8', '#ffb92e', '#7446ea', '#f4566a']][i]; return R(-24, y - 34, 52, 38, 9, '#8a5aa0') + R(-21, y - 31, 46, 32, 6, a.lin(['#ffe9a0', '#ffc45a'])) + cols.map((c, k) => R(-19 + k * 7.2, y - 22 - (k * 5 + i * 3) % 7, 6.2, 23 + (k * 5 + i * 3) % 7, 1.6, c)).join('') + R(-24, y, 52, 5, 2.5, '#c99bd0'); }),
  bookRoof(a, 2, -196, -152, 34, 50, PINK, true), S('M2 -206V-234', '#cabdf0', 4), P('M4 -234L30 -226L4 -216Z', '#ffcf2e'),
  S('M44 0V-120M56 2V-120', '#b56f48', 4), S('M44 -14H56M44 -30H56M44 -46H56M44 -62H56M44 -78H56M44 -94H56M44 -110H56', '#e2a676', 3.4),
  sticking(a, -46, -24, [[-9, 18, 9, -8, CORAL], [0, 22, 9, 3, GOLD], [9, 16, 9, 9, VIOLET]]), crate(a, -46, 5, 20, 30)))));

/* ---------- antenna (stands behind laboratory and base) ---------- */
const mast = (a, h, w = 11) => P(`M${-w} 0L-3 ${-h}H3L${w} 0`, 'none', { stroke: '#8e80cf', 'stroke-width': 5.5, 'stroke-linejoin': 'round' }) + S([.16, .32, .48, .64, .8].map((t, i) => { const y1 = -h * t, y2 = -h * (t + .14), e1 = w - (w - 3) * t, e2 = w - (w - 3) * (t + .14); return i % 2 ? `M${num(-e1)} ${num(y1)}L${num(e2)} ${num(y2)}` : `M${num(e1)} ${num(y1)}L${num(-e2)} ${num(y2)}`; }).join(''), '#b9acec', 3.2);
const dish = (a, x, y, r, rot, cols) => G(`translate(${x} ${y}) rotate(${rot})`, P(`M${-r} 0A${r} ${num(r * .86)} 0 0 0 ${r} 0Z`, cols[2], { transform: 'translate(0 4)' }), P(`M${-r} 0A${r} ${num(r * .86)} 0 0 0 ${r} 0Z`, a.rad(cols, .3, .1, 1.1)), E(0, 0, r, r * .24, a.lin(['#ffffff', '#cfc4f5'])), E(0, 1, r * .78, r * .15, '#b4a5e6'), S(`M${num(-r * .5)} 0L0 ${num(-r * .82)}L${num(r * .5)} 0`, '#8e80cf', 2.8), C(0, -r * .86, r * .17 + 2, '#ffde5c'));
const waves = (x, y, r, n, rot) => G(`translate(${x} ${y}) rotate(${rot})`, ...Array.from({ length: n }, (_, i) => { const q = r + i * 13; return S(`M${num(-q * .62)} ${num(-q * .78)}A${q} ${q} 0 0 1 ${num(q * .62)} ${num(-q * .78)}`, '#ffe27a', 4.5, { opacity: num(.95 - i * .25) }); }));
write('antenna-1', 'Antenna, level 1', a => a.add(at('antenna', mast(a, 232), S('M-16 -190H16M-11 -206H11', '#d8cff8', 4.5), C(0, -240, 22, a.glow('#ff6f75', .8)), C(0, -240, 8.5, a.rad(['#ffd0c8', '#ff6f75', '#d02a4a'])))));
write('antenna-2', 'Antenna, level 2', a => a.add(at('antenna', mast(a, 248, 13), S('M-13 -168H13', '#d8cff8', 4.5), dish(a, -5, -252, 33, -30, CORAL), waves(-22, -282, 16, 2, -30))));
write('antenna-3', 'Antenna, level 3', a => a.add(at('antenna', mast(a, 262, 15), R(-15, -150, 30, 8, 4, a.lin(GOLD)), G('translate(14 -176)', dish(a, 6, -4, 17, 38, SKY)), R(-11, -214, 22, 8, 4, a.lin(GOLD)), C(-14, -296, 66, a.glow('#ffde5c', .35)), dish(a, -6, -272, 46, -30, ['#e6dcff', '#a583ff', '#5a2bd0']), waves(-29, -312, 20, 3, -30), star4(-76, -282, 7, '#fff3a0'), star4(16, -330, 6, '#fff3a0'))));
