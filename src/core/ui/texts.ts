/** A text without the web addresses in it; nothing for what is no text, nor for the word that stands in its place. */
export const withoutLinks = (text: unknown) => (typeof text === 'string' && text !== 'undefined' ? text.replace(/https?:\/\/\S*/g, '') : '');

/**
 * The beginning of a text, up to a whole word: a Bengali letter cut in two reads as another one. Unless told otherwise
 * it's more than a few lines hold: where only those show, a text without an end would hold up the phone.
 */
export const beginningOf = (text: string, most = 500) => (text.length > most ? text.slice(0, most).replace(/\s+\S*$/, '') : text);

const LETTERS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789';

export const getRandomString = (length = 15) =>
  Array.from({length: Math.max(0, length)}, () => LETTERS[Math.floor(Math.random() * LETTERS.length)]).join('');
