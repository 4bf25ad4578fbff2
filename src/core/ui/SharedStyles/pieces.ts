/*
 * Holds the building blocks that the style groups spread or name directly: layouts, screens,
 * cards, buttons, inputs, bars and panels. Small pieces come first because later ones spread them
 * as the module loads. In a spread the later key wins, so a group puts its own changes after the
 * piece. An edit here reaches every group that uses the piece.
 */
import type {ImageStyle, TextStyle, ViewStyle} from 'react-native';
import {colors, depth, font, radius, space} from '../tokens';

/**
 * Groups are checked against this with `satisfies` rather than annotated with it, so their exact
 * keys stay known to the type checker.
 */
export type StyleGroup = Record<string, ViewStyle | TextStyle | ImageStyle>;

/** Shades that only the style groups use, beside the tokens' colours. */
export const shades = {
  lightOrange: '#FD5D1F',
  panel: '#EFEFEF',
  divider: '#CCD0D5',
  inputFrame: '#F2F2F2',
  middle: '#999999',
  dark: 'darkblue',
  stamp: '#8D949E',
  black: '#000000',
} as const;

/** What recurs in the style groups, each written once. */
export const row = {flexDirection: 'row', alignItems: 'center'} satisfies ViewStyle;
export const between = {...row, justifyContent: 'space-between'} satisfies ViewStyle;
/**
 * It sets no direction, so children stack in a column unless the user adds one, as `titleRow`
 * does.
 */
export const centred = {alignItems: 'center', justifyContent: 'center'} satisfies ViewStyle;
/**
 * Half the size as radius makes the box round: `circle(70)` gives 70 by 70 with radius 35.
 * Overriding the width or height alone afterwards spoils the circle.
 */
export const circle = (size: number) => ({width: size, height: size, borderRadius: size / 2});
export const square = (size: number) => ({width: size, height: size});

export const greyScreen = {flex: 1, backgroundColor: colors.screen} satisfies ViewStyle;
export const whiteScreen = {flex: 1, backgroundColor: colors.white} satisfies ViewStyle;
export const card = {padding: space.m, borderRadius: radius.s, backgroundColor: colors.white, ...depth.card} satisfies ViewStyle;
/** A row of a list: a card with a thin blue left edge. */
export const rowCard = {...card, marginBottom: space.s, borderLeftWidth: 1, borderLeftColor: colors.accent} satisfies ViewStyle;
/**
 * Users that need another fill spread this first and set `backgroundColor` after it.
 */
export const smallButton = {
  ...centred,
  minHeight: 30,
  paddingHorizontal: space.m,
  paddingVertical: space.xs,
  borderRadius: radius.s,
  backgroundColor: colors.primary,
} satisfies ViewStyle;

export const titleRow = {...centred, flexDirection: 'row', minHeight: 48, paddingHorizontal: space.m} satisfies ViewStyle;
export const pageTitle = {
  fontSize: font.title,
  fontWeight: 'bold',
  textAlign: 'center',
  textTransform: 'uppercase',
  color: colors.text,
} satisfies TextStyle;

/**
 * The outer box of an input with icons beside it; `fieldText` styles the input within and leaves
 * border and fill to this.
 */
export const field = {
  ...row,
  minHeight: 48,
  marginBottom: space.m,
  paddingHorizontal: space.m,
  borderWidth: 1.1,
  borderRadius: radius.s,
  borderColor: shades.inputFrame,
  backgroundColor: colors.white,
} satisfies ViewStyle;
/**
 * `flex: 1` takes the width the icons leave, and `minWidth: 0` lets the input shrink instead of
 * pushing them out.
 */
export const fieldText = {flex: 1, minWidth: 0, minHeight: 46, padding: 0, fontSize: font.title, color: colors.text} satisfies TextStyle;
/** A field without icons around it. */
export const boxedInput = {
  minHeight: 48,
  paddingHorizontal: space.m,
  borderWidth: 1,
  borderRadius: radius.s,
  borderColor: colors.border,
  fontSize: font.title,
  color: colors.text,
  backgroundColor: colors.white,
} satisfies TextStyle;

/**
 * It has no fill of its own, so each user must add one, as `submit` does.
 */
export const wideButton = {
  ...centred,
  width: '100%',
  minHeight: 48,
  paddingHorizontal: space.l,
  borderRadius: radius.m,
} satisfies ViewStyle;
export const submit = {...wideButton, backgroundColor: colors.action} satisfies ViewStyle;
export const submitText = {fontSize: font.title, fontWeight: 'bold', textAlign: 'center', color: colors.white} satisfies TextStyle;
export const buttonView = {alignItems: 'center', marginTop: space.s} satisfies ViewStyle;

/**
 * Only the top corners are rounded, since the sheet fills its parent down to the lower edge.
 */
export const sheet = {
  flex: 1,
  padding: space.l,
  borderTopLeftRadius: radius.sheet,
  borderTopRightRadius: radius.sheet,
  backgroundColor: colors.white,
  ...depth.sheet,
} satisfies ViewStyle;
/**
 * It fills its parent and centres its child, so a `panel` within needs no position of its own.
 */
export const dimmed = {...centred, flex: 1, backgroundColor: colors.dim} satisfies ViewStyle;
export const panel = {padding: space.l, borderRadius: radius.l, backgroundColor: colors.white, ...depth.floating} satisfies ViewStyle;

/**
 * The children are pushed to both ends; a single child stays at the start.
 */
export const orangeBar = {...between, minHeight: 50, paddingHorizontal: space.m, backgroundColor: colors.primary} satisfies ViewStyle;
export const orangeBarText = {fontSize: font.header, textTransform: 'uppercase', color: colors.white} satisfies TextStyle;

/** A row of icons with a small caption each, as the shops and the doctor have them. */
export const iconTiles = {
  wrapper: {...between, flexWrap: 'wrap', paddingVertical: space.m, backgroundColor: colors.white},
  item: {width: '25%', alignItems: 'center', marginBottom: space.s},
  icon: {...circle(50), ...centred, backgroundColor: colors.white, ...depth.card},
  picture: {...square(30), resizeMode: 'contain'},
  text: {marginTop: space.xs, fontSize: 10, textAlign: 'center', color: colors.text},
} satisfies StyleGroup;
