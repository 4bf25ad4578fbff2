/*
 * Makes an SVG answer for a picture address, choosing the drawing, colours and frame from the
 * words in the address alone. The same address therefore gets the same look without anything being
 * remembered.
 */
import {readFileSync} from 'node:fs';
import {join} from 'node:path';

/** The drawings in `pictures/`, by words of what they stand for; the first that fits is taken. */
const drawings: [drawing: string, words: string][] = [
  ['dress', 'three piece|3 piece|sharee|frock|dress'],
  ['t-shirt', 't shirt|kids|baby|clothing'],
  ['shirt', 'shirt|panjabi'],
  ['trousers', 'pant|jeans'],
  ['shoe', 'shoe|shoes|sandals|footwear'],
  ['bag', 'bag|purse|women accessories'],
  ['glasses', 'glass|glasses'],
  ['watch', 'watch|men accessories'],
  ['headphone', 'headphone|earphone|music'],
  ['camera', 'camera|cctv'],
  ['pot', 'cooker|pot|pan|kitchen|dining'],
  ['appliance', 'refrigerator|ac|oven|washing machine|heater|fan|mixer grinder|iron'],
  ['sewing-machine', 'sewing'],
  ['lamp', 'light|lamp|living|bed room'],
  ['screen', 'tv|desktop|projector|monitor'],
  ['chair', 'furniture|chair'],
  ['battery', 'power bank|battery|charger|electronics|accessories'],
  ['laptop', 'laptop|notebook|computer'],
  ['phone', 'phone|mobile|tab'],
  ['ring', 'jewelry|ring'],
  ['car', 'vehicles|wheeler|car'],
  ['ball', 'toys|sports|fitness|recreation'],
  ['gift', 'gift'],
  ['bottle', 'cosmetics|cream|face wash|perfume|fragrances|oil|care|beauty|hair|medicine|honey|achar|ghee|washing'],
  ['sack', 'rice|food|foods|fruits|grocery|nutrition|feeding'],
  ['cup', 'cup|award|leaders'],
  ['done', 'success'],
  ['plus', 'plusgray'],
  ['video', 'video|intro|live'],
  ['card', 'nid|front|back|nidfront|nidback'],
  ['slip', 'slip|voucher|bkashnagad|withdraw|regulation|prescription|reports|license'],
  ['person', 'profile|user|defaultuser|doctor|meeting'],
  ['shop', 'outlet application|storefront|banner|dealer'],
  ['parcel', 'product|shop|categoryimage'],
  ['view', '.*'],
];

/** These stand in wide frames. */
const wide = /video|intro|live|banner|newsfeed|inbox|notification/;

/** A light and a strong colour each. */
const colors = [
  ['#E3ECFB', '#2F6FDE'],
  ['#FDE8E1', '#E2603A'],
  ['#E2F4E8', '#2E9B5B'],
  ['#F3E6FA', '#9150C4'],
  ['#FFF3D6', '#D99411'],
  ['#E0F3F5', '#198C9B'],
  ['#FBE4EC', '#CF3F74'],
  ['#ECEBE6', '#5D6270'],
];

/** Draws what a picture may show, going by its folder and name; the same each time. */
export function picture(address: string) {
  // Keeps the last folder and the file name as plain words: '/a/products/Red-Shirt_2.jpg' becomes
  // 'products red shirt 2 jpg'.
  const name = address
    .split('/')
    .slice(-2)
    .join(' ')
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, ' ');
  // Matches whole words, with digits allowed at the end: 'shirt2' fits 'shirt', 'shirts' does not.
  // Order decides, so 't shirt' has to stand before 'shirt'. The last entry fits any name with a
  // letter or digit, which the ! relies on.
  const [drawing] = drawings.find(([, words]) => new RegExp(`\\b(${words})\\d*\\b`).test(name))!;
  // The letters add up to a number that picks one of the pairs: 'a' gives 7 * 31 + 97 = 314, and
  // 314 % 8 = 2, the third pair. Adding a pair recolours existing pictures.
  const [light, strong] = colors[[...name].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 9973, 7) % colors.length];
  // The wide frame runs from -39 to 139, so its middle stays at 50 and the drawing remains
  // centred.
  const [left, width] = wide.test(name) ? [-39, 178] : [0, 100];
  const look = `width="${width * 4}" height="400" viewBox="${left} 0 ${width} 100" color="${strong}" style="background:${light}"`;
  const svg = readFileSync(join(__dirname, 'pictures', `${drawing}.svg`), 'utf8');
  // A drawing needs viewBox and color side by side in this order, or it goes out with its own size
  // and colours.
  return new Response(svg.replace(/viewBox="[^"]*" color="[^"]*"/, look), {headers: {'content-type': 'image/svg+xml'}});
}
