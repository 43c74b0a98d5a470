// Draws the surroundings of the library, the packs and the pictures of the social screen and the shop:  node assets/pictures/library/make/packs.mjs
import fs from 'fs';
import { Art, P, S, R, C, E, G, star4, star5, flame, num } from './art.mjs';
import { ART, emoji, picture } from './motif.mjs';
for (const d of ['library', 'packs', 'social']) fs.mkdirSync(`${ART}/${d}`, { recursive: true });
const save = (f, a) => fs.writeFileSync(`${ART}/${f}.svg`, a.toString());
const rnd = seed => () => (seed = (seed * 16807) % 2147483647) / 2147483647;

{ const a = new Art(640, 720, 'Sky over the library'), q = rnd(4711);
  a.add(R(0, 0, 640, 720, 0, a.lin(['#23087a', '#3f16a8', '#6a35d8', '#a25ae6', '#e58ad8'])), E(320, 330, 330, 260, a.rad([['#c58aff88', 0], ['#a06cff40', .5], ['#a06cff00', 1]], .5, .5, .5)));
  for (let i = 0; i < 54; i++) { const y = 84 + q() * 350; a.add(C(q() * 640, y, .8 + q() * 1.9, q() > .8 ? '#ffe27a' : '#ffffff', { opacity: num(.5 + q() * .5) })); }
  for (const [x, y, r] of [[52, 120, 11], [508, 250, 9], [118, 262, 7], [590, 330, 8], [196, 116, 7], [452, 128, 6]]) a.add(star4(x, y, r, '#ffffff', { opacity: .85 }));
  a.add(C(96, 196, 30, a.rad(['#ffe0c0', '#ffa08a', '#c2509c'])), P('M58 214C46 232 142 196 134 180', 'none', { stroke: '#ffd9b8', 'stroke-width': 6, 'stroke-linecap': 'round' }), E(84, 184, 6, 10, '#ffffff', { opacity: .5, transform: 'rotate(40 84 184)' }));
  const cloud = (x, y, k, o) => a.add(G(`translate(${x} ${y}) scale(${k})`, P('M-70 22A22 22 0 0 1 -58 -18A32 32 0 0 1 -6 -34A34 34 0 0 1 46 -14A19 19 0 0 1 68 22Z', '#ffffff', { opacity: o })));
  cloud(20, 430, 1.1, .22); cloud(606, 410, 1.2, .24); cloud(540, 458, .8, .16); cloud(120, 466, .8, .16);
  save('library/sky', a.boxed()); }

{ const a = new Art(640, 720, 'Planet under the library'), top = x => 1146 - Math.sqrt(680 ** 2 - (x - 320) ** 2), clip = a.clip(C(320, 1146, 680, '#000000'));
  a.add(C(320, 1146, 688, '#d8ffd040'), C(320, 1146, 680, a.lin([['#b8f59a', 0], ['#6fdb98', .06], ['#2fb294', .13], ['#137a86', .22], ['#0d5a78', 1]])), `<g ${clip}>`,
    S('M-40 546Q320 420 680 546', '#e8ffc0', 5, { opacity: .55 }),
    P('M284 500H356C362 540 420 560 452 600C480 640 470 700 480 740H230C250 700 220 650 214 610C210 560 280 540 284 500Z', a.lin(['#fff3c8', '#ffd9a0', '#f0b080']), { opacity: .9 }),
    ...[[150, 560, 64, 15], [520, 584, 74, 17], [70, 640, 80, 20], [590, 660, 60, 16]].map(([x, y, w, h]) => E(x, y, w, h, '#0b6f80', { opacity: .22 }) + E(x, y + 3, w - 4, h - 3, '#9af0b0', { opacity: .16 })), '</g>');
  const tuft = (x, y, k = 1) => G(`translate(${x} ${y}) scale(${k})`, P('M-13 4Q-12 -8 -17 -14Q-6 -8 -6 0Q-4 -16 1 -22Q6 -14 5 0Q8 -9 16 -13Q12 -6 13 4Z', '#d3fa9a'), P('M-13 4Q-6 0 13 4Z', '#3fbf90'));
  const daisy = (x, y, c, k = 1) => G(`translate(${x} ${y}) scale(${k})`, ...[0, 1, 2, 3, 4].map(i => C(num(5.4 * Math.cos(i * 1.257 - 1.57)), num(5.4 * Math.sin(i * 1.257 - 1.57)), 4.4, c)), C(0, 0, 3.2, '#ffcf2e'));
  for (const [x, dy, k] of [[26, 22, .9], [124, 34, 1], [232, 40, .9], [408, 34, .9], [520, 26, 1], [616, 26, .9], [36, 92, 1.1], [566, 92, 1.1], [186, 88, .9]]) a.add(tuft(x, num(top(x) + dy), k));
  for (const [x, dy, c, k] of [[104, 44, '#ffffff', 1], [142, 54, '#ff9ccb', 1.1], [206, 60, '#ffffff', 1], [430, 48, '#ff9ccb', 1], [452, 62, '#ffffff', 1.1], [540, 46, '#ffffff', 1], [604, 56, '#ff9ccb', 1.1], [54, 66, '#ffffff', 1.1]]) a.add(daisy(x, num(top(x) + dy), c, k));
  save('library/planet', a.boxed()); }

{ // the way into the bookstore: a stall full of books
  const a = new Art(112, 112, 'Bookstore'), cols = ['#f4566a', '#2fb7e8', '#ffb92e', '#9a74ff', '#22b98c', '#ff6fb4'];
  a.add(E(56, 103, 44, 6, '#14003f', { opacity: .3 }), R(16, 36, 80, 62, 8, a.lin(['#7446ea', '#3f1aa6'])), ...cols.map((c, i) => { const h = 26 + (i * 11) % 12; return R(21 + i * 12, 78 - h, 10.5, h, 3, c) + R(21 + i * 12, 78 - h + 6, 10.5, 3, 0, '#ffffff99') + R(22.5 + i * 12, 78 - h + 1.5, 2.5, h - 4, 1.2, '#ffffff55'); }),
    R(10, 79, 92, 22, 8, '#8a4a34'), R(10, 76, 92, 22, 8, a.lin(['#f0bd8a', '#c27a4e'])), R(14, 79, 84, 4, 2, '#ffffff66'), star5(56, 88, 5.5, '#fff3a0'), R(14, 34, 7, 46, 3, '#e9e2ff'), R(91, 34, 7, 46, 3, '#cabdf0'),
    ...[0, 1, 2, 3, 4].map(i => P(`M${4 + i * 20.8} 34h20.8v6a10.4 10.4 0 0 1 -20.8 0Z`, i % 2 ? '#d9cef6' : '#c9305c', { transform: 'translate(0 3)' })), ...[0, 1, 2, 3, 4].map(i => P(`M${num(14 + i * 16.8)} 10h16.8L${num(4 + (i + 1) * 20.8)} 35v5a10.4 10.4 0 0 1 -20.8 0v-5Z`, i % 2 ? a.lin(['#ffffff', '#f1eaff']) : a.lin(['#ff8a92', '#f0506a']))), R(12, 7, 88, 8, 4, '#ffd75a'));
  save('library/bookstore', a); }

{ const a = new Art(160, 190, 'Free Revu'); a.add(C(80, 98, 92, a.glow('#ffffff', .55)), picture('revu', 42, 112, 104, -16), picture('revu', 120, 112, 104, 15), picture('revu', 80, 92, 138, 0), star4(22, 40, 12, '#ffffff'), star4(142, 36, 9, '#fff3a0'), star4(128, 172, 8, '#ffffff')); save('library/revu-free', a); }

/* ---- packs: a pile of three tiles, the motif standing on the top one ---- */
const HUE = { coral: ['#ffb3a0', '#f8606c', '#b32a5a'], orange: ['#ffdc8a', '#ff9a2e', '#c25c0a'], mint: ['#a8f5c8', '#2fc48c', '#0b7a64'], sky: ['#b0eaff', '#3bb0f5', '#1568b8'], violet: ['#d0baff', '#8a5cf6', '#4a1fb8'], pink: ['#ffc0de', '#ff6fb4', '#b82a7c'] };
const PACKS = [['snacks', 'popcorn', 'sky'], ['dinos', 't-rex', 'orange'], ['city', 'tokyo-tower', 'sky'], ['brass', 'trumpet', 'violet'], ['snow', 'snowman', 'violet'], ['movies', 'film-projector', 'coral'], ['beach', 'beach-with-umbrella', 'pink'], ['magic', 'magic-wand', 'mint'], ['toys', 'teddy-bear', 'mint'], ['garden', 'sunflower', 'sky'], ['breakfast', 'croissant', 'pink'], ['goals', 'soccer-ball', 'orange'], ['gifts', 'wrapped-gift', 'violet'], ['pets', 'hamster', 'sky'], ['pizza', 'pizza', 'mint'], ['islands', 'desert-island', 'coral']];
for (const [id, m, hue] of PACKS) { const a = new Art(128, 132, 'Pack: ' + id), [l, c, d] = HUE[hue];
  a.add(R(13, 30, 102, 98, 26, '#14003f', { opacity: .25 }), R(14, 32, 100, 92, 25, d), R(14, 28, 100, 90, 25, '#ffffff'), R(14, 24, 100, 88, 25, d), R(14, 20, 100, 88, 25, '#ffffff'), R(14, 16, 100, 88, 25, d), R(14, 10, 100, 88, 25, a.lin([l, c])), S('M36 12.5H92', '#ffffffa0', 4), C(64, 54, 42, a.glow('#ffffff', .75)),
    E(64, 90, 34, 5.5, '#1d005e', { opacity: .25 }), emoji(m, 64, 51, 80, 0)); save('packs/' + id, a); }
// badges of the collections
for (const [id, m, hue] of [['tasty', 'doughnut', 'pink'], ['away', 'compass', 'sky'], ['fun', 'kite', 'orange']]) { const a = new Art(64, 64, 'Collection: ' + id), [l, c, d] = HUE[hue]; a.add(C(32, 34.5, 29, d), C(32, 31, 29, a.lin(['#ffffff', '#e6defa'])), C(32, 31, 24.5, a.lin([l, c])), emoji(m, 32, 31, 37)); save('packs/collection-' + id, a); }
{ const a = new Art(640, 118, 'Awning of the bookstore'), n = 10, w = 64; // ten stripes
  a.add(...Array.from({ length: n }, (_, i) => P(`M${i * w} 70h${w}v12a32 30 0 0 1 -${w} 0Z`, i % 2 ? '#b9a8e6' : '#a81d50', { transform: 'translate(0 6)' })), ...Array.from({ length: n }, (_, i) => P(`M${i * w} 0h${w}v82a32 30 0 0 1 -${w} 0Z`, i % 2 ? a.lin(['#ff9fb4', '#ffe3ea', '#ffffff']) : a.lin(['#e8406c', '#f8607c', '#ff8a96']))), R(0, 0, 640, 66, 0, a.lin(['#e8406c', '#f0506f'])), R(0, 63, 640, 6, 0, '#c02a5c'), R(0, 0, 640, 4, 0, '#ffffff50')); save('library/awning', a); }

{ const a = new Art(120, 220, 'Reading lamp'); a.add(C(60, 58, 60, a.glow('#ffde5c', .6)), E(60, 212, 38, 7, '#14003f', { opacity: .35 }), R(55, 70, 10, 136, 5, a.side(['#ffe9a0', '#e0a030', '#a8640f'])), P('M30 206Q32 192 60 192T90 206Q90 212 82 212H38Q30 212 30 206Z', a.side(['#ffe9a0', '#e0a030', '#a8640f'])), P('M34 22H86L106 82Q60 96 14 82Z', '#b82a7c', { transform: 'translate(0 4)' }), P('M34 22H86L106 82Q60 96 14 82Z', a.rad(['#ffe0f0', '#ff8ac4', '#d8408f'], .4, .2, .9)), R(30, 17, 60, 10, 5, '#ffc0de'), S('M44 34L34 74', '#ffffff90', 6), flame(60, 17, 20, '#ffbf1a', '#fff6b8')); save('library/lamp', a); }
{ // letter paper in its envelope, 576 x 374
  const a = new Art(576, 374, 'Letter paper in an envelope');
  a.add(R(18, 150, 540, 216, 34, '#8a2f9a'), R(18, 140, 540, 216, 34, a.lin(['#c25ad8', '#9a3fc0'])), R(40, 12, 496, 300, 30, '#cbbdf2'), R(40, 4, 496, 300, 30, a.lin(['#ffffff', '#ffffff', '#f4efff'])), ...[0, 1, 2, 3].map(i => S(`M76 ${78 + i * 52}H500`, '#e9e2ff', 3)),
    P('M18 182L262 322Q288 336 314 322L558 182V322Q558 356 524 356H52Q18 356 18 322Z', a.lin(['#ffd0e6', '#ff9ccb'])), S('M20 184L262 322Q288 336 314 322L556 184', '#ffffffa0', 5), S('M40 350L206 290M536 350L370 290', '#ef6fae80', 5),
    C(288, 322, 38, '#b0650c'), C(288, 317, 38, a.lin(['#fff3a0', '#ffcd2e', '#f0951a'])), C(288, 317, 29, '#5a2bd0'), flame(288, 337, 42, '#ffde00', '#ff9a2e', '#fff8c8'));
  save('social/letter', a); }

{ // pictures of the two cards of the shop, 252 x 158
  const cloud = (x, y, k, f) => G(`translate(${x} ${y}) scale(${k})`, P('M-70 22A22 22 0 0 1 -58 -18A32 32 0 0 1 -6 -34A34 34 0 0 1 46 -14A19 19 0 0 1 68 22Z', f));
  const a = new Art(252, 158, 'Your game in the cloud'); a.add(R(0, 0, 252, 158, 26, a.lin(['#8fe0ff', '#3b8ff0', '#3450c8'])), C(126, 74, 84, a.glow('#ffffff', .6)), cloud(28, 118, .6, '#ffffff70'), cloud(228, 60, .5, '#ffffff60'), cloud(126, 92, 1.22, '#a9c4f4'), cloud(126, 86, 1.22, a.lin(['#ffffff', '#e4efff'])), picture('zubo-happy', 126, 58, 96), cloud(118, 104, .95, '#ffffff'), star4(42, 38, 9, '#ffffff'), star4(208, 30, 7, '#fff3a0'), star4(222, 112, 6, '#ffffff')); save('social/connect', a.boxed(26));
  const b = new Art(252, 158, 'Friends with a present'); b.add(R(0, 0, 252, 158, 26, b.lin(['#ffd0a0', '#ff8ab0', '#c84ad0'])), C(126, 80, 88, b.glow('#ffffff', .6)), emoji('panda', 66, 64, 84, -10), emoji('rabbit-face', 190, 60, 86, 10), E(126, 132, 60, 8, '#5a1070', { opacity: .3 }), emoji('wrapped-gift', 126, 88, 92), star4(28, 28, 8, '#ffffff'), star4(126, 26, 10, '#fff3a0'), star4(230, 26, 7, '#ffffff')); save('social/invite', b.boxed(26)); }
