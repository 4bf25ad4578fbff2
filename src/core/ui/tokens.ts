import {Dimensions, Platform, type TextStyle, type ViewStyle} from 'react-native';

/**
 * The colours by their role; no screen names a colour of its own. The main button, links and sums are `accent`, a blue. `primary`
 * is the orange of heads, bars and second buttons, and `action` a lighter blue for some others, such as sending a code again.
 */
export const colors = {
  primary: '#F4511E',
  accent: '#154CCB',
  action: '#2196F3',
  highlight: '#FCCC1A',
  text: '#333333',
  quiet: '#6B7280',
  white: '#FFFFFF',
  screen: '#F1F1F1',
  line: '#EEEEEE',
  border: '#DDDDDD',
  dim: 'rgba(0,0,0,0.7)',
  success: '#28E687',
  /** For texts, for which `success` is too pale. */
  good: 'green',
  error: '#F54118',
  warning: '#FEC800',
  danger: '#FF0000',
  blank: '#E6E6E6',
  /** What one has said oneself. */
  own: '#DCF8C6',
} as const;

export const space = {xs: 4, s: 8, m: 12, l: 16, xl: 24, xxl: 32} as const;
export const radius = {s: 5, m: 10, l: 20, sheet: 30} as const;
export const font = {tiny: 12, small: 13, body: 15, title: 16, header: 18, large: 22, huge: 30} as const;

// The phone would draw both shadows, and is much slower with the second.
const raised = (elevation: number, boxShadow: string): ViewStyle => (Platform.OS === 'web' ? {boxShadow} : {elevation});

/** Raised elements stand at one of three depths. */
export const depth = {
  card: raised(3, '0px 1px 3px rgba(0,0,0,0.22)'),
  floating: raised(5, '0px 2px 4px rgba(0,0,0,0.25)'),
  sheet: raised(15, '0px 0px 12px rgba(0,0,0,0.3)'),
};

/** How texts look, by their role. */
export const type = {
  heading: {fontSize: font.header, fontWeight: 'bold', color: colors.text},
  title: {fontSize: font.title, fontWeight: '600', color: colors.text},
  body: {fontSize: font.body, lineHeight: 22, color: colors.text},
  quiet: {fontSize: font.small, lineHeight: 19, color: colors.quiet},
  money: {fontSize: font.large, fontWeight: 'bold', color: colors.accent},
} satisfies Record<string, TextStyle>;

/** A phone's width; a browser's wide window shows the app as a phone would. */
export const screenWidth = Math.min(Dimensions.get('window').width, 480);
export const scale = (size: number) => (size * screenWidth) / 350;
