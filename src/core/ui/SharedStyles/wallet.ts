/*
 * Puts together the style groups of several money and history screens from ready pieces and
 * tokens, as plain objects that hold no state. Two constants, `nomineeTitle` and `form`, carry
 * what more than one group needs; the exports spread or reference them. In a spread the later key
 * wins, so a group's own values have to stand after the piece they change: `toptitle` in
 * `planstyles` takes `pageTitle` and then sets its weight to 600. `satisfies StyleGroup` checks
 * each group yet keeps its exact keys, so a misspelt name fails where a screen uses it.
 */
import {colors, depth, font, radius, space} from '../tokens';
import {
  between,
  buttonView,
  card,
  centred,
  circle,
  dimmed,
  field,
  fieldText,
  greyScreen,
  pageTitle,
  row,
  rowCard,
  shades,
  sheet,
  smallButton,
  square,
  submit,
  submitText,
  titleRow,
  whiteScreen,
  type StyleGroup,
} from './pieces';

/**
 * `balanceStyles` and `WithdrawStyle` use it as it is, while `profileStyles` spreads it and puts
 * `colors.text` after it in place of the primary colour. `as const` keeps 'bold' and 'center' as
 * literals; widened to string, they would no longer fit React Native's style types.
 */
const nomineeTitle = {
  marginBottom: space.m,
  fontSize: font.header,
  fontWeight: 'bold',
  textAlign: 'center',
  color: colors.primary,
} as const;
/**
 * Spread first in `VoucherCard`, `balanceStyles` and `WithdrawStyle`, so a key renamed here
 * changes its name in all three, and one of the same name further down in a group would replace
 * it. The spread is shallow: the groups share the very same inner objects, which therefore mustn't
 * be changed in place. `profileStyles` borrows `contentView` alone and has an underlined `action`
 * of its own.
 */
const form = {
  action: field,
  textInput: fieldText,
  buttonView,
  savebutton: submit,
  textStyle: submitText,
  contentView: {padding: space.l},
} satisfies StyleGroup;

/** History lists. */
export const EarningHistoryStyle = {
  wizardItem: rowCard,
  viewbutton: smallButton,
} satisfies StyleGroup;

/** Grey history screens with a title. */
export const planstyles = {
  container: greyScreen,
  titleWrapper: titleRow,
  toptitle: {...pageTitle, fontWeight: '600'},
} satisfies StyleGroup;

/** Titles, search bars and menu rows. */
export const myChannelStyle = {
  container: whiteScreen,
  searchbar: {...row, paddingHorizontal: space.m, borderBottomWidth: 1, borderBottomColor: colors.line},
  titleWrapper: titleRow,
  toptitle: pageTitle,
  search: fieldText,
  wizardItem: {
    ...between,
    minHeight: 56,
    paddingHorizontal: space.l,
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
    backgroundColor: colors.white,
  },
  wizardLeft: {...row, flex: 1, gap: space.m},
  wizardRight: {...row, justifyContent: 'flex-end'},
  wizardText: {flexShrink: 1, fontSize: 14, color: colors.text},
} satisfies StyleGroup;

/** Offer cards and the forms behind them. */
export const VoucherCard = {
  ...form,
  container: whiteScreen,
  wizardItem: {...between, width: 320, height: 180, marginVertical: space.s, padding: space.m, borderRadius: radius.m, ...depth.card},
  rightside: {...centred, width: '48%', height: 70, padding: space.s, borderRadius: 15, ...depth.card},
  picture: {...square(175), position: 'absolute', top: 0, left: 0, resizeMode: 'cover', opacity: 0.19},
  head: {...centred, paddingVertical: space.m},
  headerText: {fontSize: font.header, fontWeight: 'bold', textAlign: 'center', color: colors.accent},
  tabButton: {...centred, flex: 1, minHeight: 48},
  active: {borderBottomWidth: 2, borderBottomColor: colors.accent},
  inactive: {borderBottomWidth: 2, borderBottomColor: colors.line},
  activeText: {fontSize: font.title, fontWeight: 'bold', color: colors.accent},
  inactiveText: {fontSize: font.title, color: colors.quiet},
} satisfies StyleGroup;

/** Balance cards with their icon tiles, and agents' requests. */
export const balanceStyles = {
  ...form,
  container: greyScreen,
  wrapper: {padding: space.m},
  head: {...centred, paddingVertical: space.m},
  wizardCard: {...card, gap: space.m, marginBottom: space.m, borderRadius: radius.m},
  wizardText: {fontSize: 17, fontWeight: 'bold', color: colors.accent},
  wizardDetails: {...row, justifyContent: 'space-around', flexWrap: 'wrap'},
  VoucherIcon: {...circle(50), ...centred, backgroundColor: colors.screen},
  textSign: submitText,
  nomineeTitle,
  centeredView: dimmed,
} satisfies StyleGroup;

/** Withdrawals. */
export const WithdrawStyle = {
  ...form,
  container: greyScreen,
  footer: {...sheet, backgroundColor: colors.screen},
  head: {...centred, paddingVertical: space.m},
  wizardWrapper: {padding: space.m},
  wizardItem: {...card, marginBottom: space.m, borderRadius: radius.m},
  nomineeTitle,
  centeredView: dimmed,
} satisfies StyleGroup;

/** The yellow screen with a white sheet. */
export const profileStyles = {
  container: {flex: 1, backgroundColor: '#F6C000'},
  header: {...centred, paddingVertical: space.xl},
  footer: sheet,
  wrapper: {flex: 1, padding: space.m},
  head: {...centred, minHeight: 56, padding: space.m, backgroundColor: colors.accent},
  contentView: form.contentView,
  nomineeTitle: {...nomineeTitle, color: colors.text},
  action: {...row, minHeight: 48, marginBottom: space.m, borderBottomWidth: 1, borderBottomColor: shades.inputFrame},
  textInput: fieldText,
  passwordView: {...row, flex: 1},
  textSign: submitText,
  errorMsg: {fontSize: font.small, color: colors.danger},
} satisfies StyleGroup;
