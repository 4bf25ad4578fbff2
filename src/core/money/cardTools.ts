type Gradient = readonly [start: string, end: string];

const orange: Gradient = ['#F63F00', '#F6C000'];
const plum: Gradient = ['#731540', '#F131EE'];
const blue: Gradient = ['#154CCB', '#c433cc'];
const cerise: Gradient = ['#DE3163', '#e043b7'];

const picture: number = require('../../../assets/ribbon.png');
/** `l1` fills the card, `l2` its amount badge. */
const preset = (l1: Gradient, l2: Gradient) => ({l1, l2, picture});
/** The badge's gradient runs the other way, which sets it off against the card. */
const setOff = ([start, end]: Gradient) => preset([start, end], [end, start]);

/** The colours of the gradient cards, by position: the first four in one piece, the others with the badge set off. */
export const cardTools = [
  ...[orange, plum, blue, cerise].map(gradient => preset(gradient, gradient)),
  ...Array.from({length: 20}, (_, place) => setOff(place % 2 ? plum : orange)),
  setOff(blue),
];
