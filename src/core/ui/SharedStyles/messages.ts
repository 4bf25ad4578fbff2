/*
 * Gathers the style groups for the news feed, notifications, inbox, push message composers, modals
 * and back bar. They're plain objects built from the shared pieces and from four constants that
 * keep the lists alike. Where a group names a constant directly, it holds the same object, so a
 * change to the constant shows in each group that uses it.
 */
import {colors, depth, font, radius, space} from '../tokens';
import {
  between,
  boxedInput,
  centred,
  circle,
  dimmed,
  greyScreen,
  panel,
  row,
  shades,
  square,
  submit,
  submitText,
  whiteScreen,
  type StyleGroup,
} from './pieces';

/**
 * The fixed line height of 22 doesn't follow `font.body`; if that size grows, raise this too, or
 * lines crowd each other.
 */
const body = {fontSize: font.body, lineHeight: 22, color: shades.black} as const;
const time = {fontSize: font.tiny, color: shades.stamp} as const;
/**
 * The line is drawn under each row, so the last row of a list has one as well.
 */
const messageRow = {
  ...row,
  gap: space.m,
  padding: space.m,
  borderBottomWidth: 1,
  borderBottomColor: colors.line,
  backgroundColor: colors.white,
} as const;
/**
 * It clips what lies within to a circle and shows the screen's grey behind it until a picture
 * covers it. The icons of both lists are `circle(50)` too, so they fill it exactly; change the
 * sizes together.
 */
const messageIcon = {...circle(50), ...centred, overflow: 'hidden', backgroundColor: colors.screen} as const;

/**
 * The picture wrappers and the pictures repeat the same circle size, 40 for posts and 25 for
 * pinned ones, and must stay equal. `postInput` grows with its text from 40 to 150 high.
 */
export const NewsFeedStyle = {
  main_container: greyScreen,
  container: {marginBottom: space.s, padding: space.m, backgroundColor: colors.white},
  flatlist: {flex: 1},
  row: {...row, gap: space.s},
  itemText: body,
  itemheadtime: time,
  profileImgWrapper: {...circle(40), overflow: 'hidden'},
  profileImg: circle(40),
  pinRow: {...row, gap: space.s, padding: space.s, backgroundColor: colors.white},
  pinProfileImgWrapper: {...circle(25), overflow: 'hidden'},
  pinProfileImg: circle(25),
  postInput: {
    flex: 1,
    minHeight: 40,
    maxHeight: 150,
    paddingHorizontal: space.l,
    paddingVertical: space.s,
    borderWidth: 1,
    borderRadius: 30,
    borderColor: shades.divider,
    fontSize: font.body,
    color: colors.text,
  },
  postBtn: {...centred, minHeight: 40, paddingHorizontal: space.l, borderRadius: radius.l, backgroundColor: colors.accent},
  likecountWrapper: {...between, paddingVertical: space.s},
  commentsWrapper: {...row, justifyContent: 'space-around', borderTopWidth: 1, borderTopColor: shades.divider},
  likeCommentsButton: {...centred, flexDirection: 'row', flex: 1, gap: space.s, minHeight: 44},
  reactImg: square(18),
} satisfies StyleGroup;

/**
 * The key `body` is the column that takes the width beside the icon, while `text: body` refers to
 * the constant above. Here `itembody` is the whole row.
 */
export const notificationStyle = {
  container: whiteScreen,
  itembody: messageRow,
  body: {flex: 1},
  text: body,
  textstrong: {...body, fontWeight: 'bold'},
  itemIconWrapper: messageIcon,
  itemIcon: circle(50),
  itemheadtime: time,
} satisfies StyleGroup;

/**
 * Here `row` is the whole `messageRow`, not the imported piece, and `itembody` is only the part
 * that fills the space beside the icon, unlike the key of that name in `notificationStyle`.
 */
export const InboxStyle = {
  container: whiteScreen,
  flatlist: {flex: 1},
  itembody: {flex: 1},
  itemText: body,
  itemheadtime: time,
  row: messageRow,
  iconWrapper: messageIcon,
  icon: circle(50),
} satisfies StyleGroup;

/** The push messages' composers. */
// prettier-ignore
export const pushNotificationStyle = {
  container: whiteScreen,
  body: {padding: space.l},
  userType: {...centred, minHeight: 44, marginBottom: space.s, paddingHorizontal: space.m, borderWidth: 1, borderRadius: radius.s, borderColor: colors.accent},
  textButton: submitText,
  textInput: {...boxedInput, marginBottom: space.m},
  button: submit,
  chatFileWrapper: {...row, flexWrap: 'wrap', gap: space.s, marginBottom: space.m},
} satisfies StyleGroup;

/** A dimmed modal whose panel bears a round icon on its top edge. */
// prettier-ignore
export const modalStyle = {
  modal: dimmed,
  centeredView: {...centred, flex: 1},
  modalView: {...panel, width: '85%', height: '75%', paddingTop: 40},
  topIcon_wrapper: {...circle(70), ...centred, position: 'absolute', top: -35, alignSelf: 'center', backgroundColor: colors.white, ...depth.floating},
  topIcon: {...circle(60), ...centred, backgroundColor: colors.accent},
  okbutton: {alignItems: 'center', marginTop: space.m},
  buttonOpen: {...submit, backgroundColor: colors.accent},
  textStyle: submitText,
  ModaltextStyle: {marginBottom: space.m, fontSize: font.body, textAlign: 'center', color: colors.text},
} satisfies StyleGroup;

/** A white bar that leads back. */
export const goBackBtn = {
  LeftArrow: {...row, minHeight: 48, padding: space.s, backgroundColor: colors.white, ...depth.card},
  LeftArrowIcon: {...centred, ...square(44)},
  LeftArrowTextView: {flex: 1},
  LeftArrowText: {fontSize: font.title, fontWeight: 'bold', textTransform: 'uppercase', color: shades.lightOrange},
} satisfies StyleGroup;
