import {colors, font} from './tokens';

/** How a field of the browser's own looks within the app's frame. */
export const browserInput = {
  flex: 1,
  minWidth: 0,
  minHeight: 46,
  border: 0,
  background: 'transparent',
  fontFamily: 'system-ui, sans-serif',
  fontSize: font.title,
  color: colors.text,
};
