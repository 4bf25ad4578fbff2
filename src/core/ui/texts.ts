/** A text without the web addresses in it; nothing for what is no text, nor for the word that stands in its place. */
export const withoutLinks = (text: unknown) =>
  typeof text === 'string' && text !== 'undefined' ? text.replace(/https?:\/\/\S*/g, '') : '';

/**
 * The beginning of a text, up to a whole word: a Bengali letter cut in two reads as another one. Unless told otherwise
 * it's more than a few lines hold: where only those show, a text without an end would hold up the phone.
 */
export function beginningOf(text: unknown, most = 500) {
  const whole = String(text ?? '');
  if (whole.length <= most) return whole;
  const cut = whole.slice(0, most);
  // Where there's no whole word it ends within one.
  return cut.replace(/\s\S*$/, '').trimEnd() || cut;
}

/** So many letters a page holds. No fact and no question has more. */
export const A_PAGE = 5000;

/** A text in parts for the phone to lay out: as a whole, one without an end would take it minutes. */
export function pagesOf(text: unknown) {
  const pages: string[] = [];
  let rest = String(text ?? '');
  while (rest.length > A_PAGE) {
    const page = beginningOf(rest, A_PAGE);
    pages.push(page);
    rest = rest.slice(page.length).trimStart();
  }
  return [...pages, rest];
}

const LETTERS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789';

export const getRandomString = (length = 15) =>
  Array.from({length: Math.max(0, length)}, () => LETTERS[Math.floor(Math.random() * LETTERS.length)]).join('');
