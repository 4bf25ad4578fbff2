/*
 * Builds the one large style group of the shop, its vendor pages, orders, ratings and dashboards.
 * The constants first combine the shared pieces into the shop's recurring boxes, texts and
 * buttons, and `os_styles` then gives them a key for each place. Many keys hold the very same
 * object, so editing a constant changes all of those places at once; to change one place, spread
 * the constant under its key and put the difference after it. The objects are plain, and
 * `StyleSheet` serves only for its hairline width.
 */
import {StyleSheet} from 'react-native';
import {colors, depth, font, radius, space} from '../tokens';
import {
  between,
  boxedInput,
  card,
  centred,
  circle,
  dimmed,
  fieldText,
  greyScreen,
  iconTiles,
  orangeBar,
  orangeBarText,
  panel,
  row,
  rowCard,
  shades,
  smallButton,
  square,
  submitText,
  wideButton,
  type StyleGroup,
} from './pieces';

/**
 * It's as wide as its parent unless a key says otherwise. `os_ck_placeOrder_btn` adds `flex: 1` to
 * share a row with other buttons, and `os_s_backbtn` narrows it to 80% and replaces the corner
 * radius, which works only because those keys come after the spread.
 */
const orangeButton = {...wideButton, backgroundColor: colors.primary} as const;
/**
 * The frame has no size, so each user adds a square of 60 or 100. Its border lies inside that size
 * and leaves 58 of 60 for the picture, and the hidden overflow keeps the picture's corners within
 * the rounded edge. `as const` keeps 'hidden' a literal; widened to a plain string, it would fail
 * the `StyleGroup` check.
 */
const orangeFrame = {overflow: 'hidden', borderWidth: 1, borderRadius: radius.s, borderColor: shades.lightOrange} as const;
const productName = {fontSize: font.title, color: shades.lightOrange} as const;
/**
 * Product cells and the flash sale share this look. The checkout's `os_ck_price_text` has its own
 * size and green colour, so a change here doesn't reach it.
 */
const price = {fontSize: font.title, fontWeight: 'bold', color: colors.accent} as const;
const small = {fontSize: font.small, color: colors.text} as const;
/**
 * `shouted` is built from this, so a new size, weight or colour here also changes the headings in
 * capitals.
 */
const strong = {fontSize: font.title, fontWeight: 'bold', color: colors.text} as const;
/**
 * The capitals are a matter of display only: the text itself keeps its case, so callers can pass
 * names as they are.
 */
const shouted = {...strong, textTransform: 'uppercase'} as const;
/**
 * It shares no key with `row` or `between`, so the two orders of spreading found below give the
 * same result. Were a direction or an alignment added here, it would win wherever this is spread
 * last, as in `os_pv_bagtotal`, and break those rows.
 */
const whiteBox = {marginBottom: space.s, padding: space.m, backgroundColor: colors.white} as const;
/**
 * Margin, radius and layout are left out on purpose of reuse: each key adds what it needs, such as
 * `centred` with `flex: 1` for boxes that share a row.
 */
const greyBox = {padding: space.m, backgroundColor: shades.panel} as const;
/**
 * Both sizes are shares of the parent, so the parent must have a definite height or the picture
 * has none. 'contain' shows the whole picture and leaves the rest blank: one of 200 by 100 in a
 * box of 60 by 60 is drawn 60 by 30.
 */
const fitted = {width: '100%', height: '100%', resizeMode: 'contain'} as const;
/**
 * This is a colour alone and draws nothing until a border width stands beside it, as in `cells`,
 * `splitCell` and `os_ck_order_total_box`.
 */
const line = {borderColor: shades.divider} as const;
/** Rows of cells that thin lines split. */
const cells = {...row, borderTopWidth: 0.5, borderBottomWidth: 0.5, ...line, backgroundColor: colors.white} as const;
/**
 * Cells in a row get equal widths through `flex: 1`, so two in a row of 300 take 150 each. The
 * height is a minimum, which lets a cell grow with longer text. Used unsplit, it's the last cell
 * of a row, with no line after it.
 */
const cell = {...centred, flex: 1, minHeight: 44, padding: space.s} as const;
/**
 * It draws the line on its right, so it suits each cell but the last. A row that gains a cell at
 * its end needs its former last one changed from `cell` to this.
 */
const splitCell = {...cell, borderRightWidth: 0.5, ...line} as const;
/**
 * Two tiles take 96% of the line: at a width of 360 each is 172.8 wide, and 14.4 remain between
 * them. The tile sets no sideways margin, so the list around it has to spread them apart. It
 * leaves the height open; `os_item` fixes it at 245.
 */
const tile = {width: '48%', marginBottom: space.m, padding: space.s, borderRadius: radius.s, backgroundColor: colors.white} as const;
/** What stands on a shelf that scrolls sideways. */
const shelfItem = {width: 130, marginRight: space.s, padding: space.s, borderRadius: radius.s, backgroundColor: colors.white} as const;
/**
 * Unlike `fitted`, it brings its own height, because `shelfItem` sets a width of 130 but no height
 * that a percentage could refer to. The equal height also keeps the texts below the pictures on
 * one level along the shelf.
 */
const shelfPicture = {width: '100%', height: 110, resizeMode: 'contain'} as const;
/**
 * The buttons of the bar share its width equally. The height is fixed, not a minimum, so a caption
 * that wraps to a second line doesn't make the button taller. Each user adds its fill: orange for
 * `os_pd_footerButton`, grey for `os_pd_midButton`.
 */
const buyButton = {...centred, flex: 1, height: 37} as const;
/**
 * The minus button, the number and the plus button all start from this square of 35, which keeps
 * them level in their row. Resize them here rather than under one of their keys.
 */
const step = {...centred, ...square(35)} as const;
/**
 * The border counts within the 35, so a button with it stays as large as the number beside it,
 * which has none.
 */
const stepButton = {...step, borderWidth: 1, borderColor: shades.middle, backgroundColor: colors.screen} as const;
/** A coloured box with a pale circle that stands out past its corner. */
const banner = {overflow: 'hidden', minHeight: 130, justifyContent: 'space-between', padding: space.l, borderRadius: radius.m} as const;
/**
 * A quarter of the circle's size hangs over the top and the right edge: `bannerCircle(100)` sits
 * at -25 and -25, so a piece of 75 by 75 remains inside. The rest is cut off by the hidden
 * overflow of `banner`, which must therefore be its parent. Being absolute, the circle takes no
 * part in how the banner spaces its other children.
 */
const bannerCircle = (size: number) =>
  ({...circle(size), position: 'absolute', top: -size / 4, right: -size / 4, opacity: 0.3, backgroundColor: colors.white}) as const;
/**
 * The figure in the corner is absolute and can't push this text aside, so the headline is held to
 * 65% of the width and wraps before it gets there. If this is widened, long headlines run under
 * the figure.
 */
const bannerHead = {width: '65%', fontSize: font.title, fontWeight: 'bold', color: colors.white} as const;
/**
 * It's pinned to the right, so a longer figure grows to the left, towards the headline. It needs
 * the banner itself as its parent, since `top` and `right` are measured from there.
 */
const bannerFigure = {
  position: 'absolute',
  top: space.m,
  right: space.m,
  fontSize: font.huge,
  fontWeight: 'bold',
  color: 'yellow',
} as const;
/**
 * `alignSelf` keeps the button as wide as its caption; without it, the banner's column would
 * stretch it across the full width. As the last child in the flow, it lands at the bottom through
 * the banner's 'space-between'. Both the discount banners and the vendor's coloured boxes use it,
 * so a change shows in both.
 */
const bannerButton = {
  ...centred,
  alignSelf: 'flex-start',
  minHeight: 36,
  paddingHorizontal: space.l,
  borderRadius: radius.l,
  backgroundColor: colors.white,
} as const;

/** The online shop and all that is built on its look. */
export const os_styles = {
  // Product grid, search and icon row
  os_container: greyScreen,
  os_rightside: {...centred, width: '48%', height: 70, borderRadius: 15, ...depth.card},
  os_searchbar: {...row, gap: space.s, margin: space.m, paddingHorizontal: space.m, borderRadius: radius.l, backgroundColor: colors.white},
  os_search: fieldText,
  os_item: {...tile, height: 245},
  os_itemInvisible: {backgroundColor: 'transparent'},
  os_imgstyle: {width: '100%', height: 150, resizeMode: 'contain'},
  os_itemText: productName,
  os_itemPrice: price,
  os_item_new: {...tile, borderWidth: 1, borderColor: colors.border},
  os_imgstyle_new: fitted,
  os_img_box: {width: '100%', height: 150, alignItems: 'center'},
  os_category_name: {fontSize: font.title, color: colors.white},
  os_category_wise_product: {marginBottom: space.m, padding: space.s, backgroundColor: colors.white},
  os_topWrapper: iconTiles.wrapper,
  os_topItem: iconTiles.item,
  os_topIcon_wrapper: iconTiles.icon,
  os_topIcon: iconTiles.picture,
  os_topText: iconTiles.text,

  // Product page
  os_pd_category_bar: {
    ...centred,
    flexDirection: 'row',
    width: '100%',
    height: 45,
    padding: 10,
    backgroundColor: colors.primary,
    ...depth.card,
  },
  os_pd_container: greyScreen,
  os_pd_fixe_bottom_buttons: {
    ...row,
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    gap: space.s,
    padding: space.s,
    backgroundColor: colors.white,
    ...depth.floating,
  },
  os_pd_footerButton: {...buyButton, backgroundColor: colors.primary},
  os_pd_midButton: {...buyButton, backgroundColor: shades.middle},
  os_pd_pdetails: whiteBox,
  os_pd_nameStock_box: {...between, padding: space.m, backgroundColor: colors.white},
  os_pd_name_box: {flex: 1, paddingRight: space.s},
  os_pd_product_stock_box: {alignItems: 'flex-end'},
  os_pd_stock_text: small,
  os_pd_stock_number: {fontSize: font.title, fontWeight: 'bold', color: colors.primary},
  os_pd_companyInfo: {...row, gap: space.s, padding: space.m, backgroundColor: colors.white},
  os_pd_imgstyle: {width: '100%', height: 240, backgroundColor: colors.white},
  os_pd_imgstyle_img: {width: '100%', height: 240, resizeMode: 'contain'},
  os_pd_variations_image: {...row, flexWrap: 'wrap', gap: space.s, padding: space.m, backgroundColor: colors.white},
  os_pd_variations_image_single: {...orangeFrame, ...square(60)},
  os_pd_variations_image_single_img: fitted,
  os_pd_review_section: cells,
  os_pd_review_box_1: splitCell,
  os_pd_review_box_2: cell,
  os_pd_prices_section: cells,
  os_pd_prices_box_1: splitCell,
  os_pd_prices_box_2: cell,
  os_pd_extras_section: cells,
  os_pd_extras_box_2: splitCell,
  os_pd_extras_box_3: cell,
  os_pd_sizecolor_section: cells,
  os_pd_sizebox: splitCell,
  os_pd_colorbox: cell,
  os_pd_pdetails_heading: {...shouted, marginBottom: space.s},
  os_pd_details_text: {fontSize: font.body, lineHeight: 22, color: colors.text},

  // Checkout
  os_ck_header: orangeBar,
  os_ck_header_text: orangeBarText,
  os_ck_product_box: whiteBox,
  os_ck_image_box: {...row, gap: space.m},
  os_ck_varient_image_box: {...orangeFrame, ...square(60)},
  os_ck_top_image_box: {...row, gap: space.m, alignItems: 'flex-start'},
  os_ck_main_image: {...orangeFrame, ...square(100)},
  os_ck_main_image_img: fitted,
  os_ck_quantity_box: {...between, marginTop: space.m},
  os_ck_quantity_buttons_box: row,
  os_ck_quantity: strong,
  os_ck_quantity_minux_btn: stepButton,
  os_ck_quantity_plus_btn: stepButton,
  os_ck_quantity_number: {...step, backgroundColor: colors.primary},
  os_ck_dropdown: {...between, gap: space.m, marginTop: space.m},
  os_ck_size_dropdown: {flex: 1},
  os_ck_color_dropdown: {flex: 1},
  os_ck_dropdown_selector: boxedInput,
  os_ck_price_box: {flex: 1, gap: space.xs},
  os_ck_name_text: {fontSize: font.header, color: colors.text},
  os_ck_price_text: {fontSize: font.header, fontWeight: 'bold', color: 'green'},
  os_ck_reseller_income_box: {...between, gap: space.m, marginTop: space.m},
  os_ck_reseller_sell_amount: {...boxedInput, flex: 1},
  os_ck_reseller_income: {...greyBox, ...centred, flex: 1},
  os_ck_input: {...boxedInput, flex: 1, fontSize: 20},
  os_ck_input_btn: {...centred, minHeight: 48, paddingHorizontal: space.l, borderRadius: radius.s, backgroundColor: '#1F37FD'},
  os_ck_order_price_box: {...between, paddingVertical: space.xs},
  os_ck_order_total_box: {...between, marginTop: space.s, paddingTop: space.s, borderTopWidth: StyleSheet.hairlineWidth, ...line},
  os_ck_placeorder_buttons: {...row, gap: space.m, padding: space.m, backgroundColor: colors.white},
  os_ck_placeOrder_btn: {...orangeButton, flex: 1},

  // Delivery address
  os_ad_header: orangeBar,
  os_ad_input_box: {marginBottom: space.m},
  os_ad_input: boxedInput,
  os_ad_dropdown: {marginBottom: space.m},
  os_ad_dropdown_selector: {...boxedInput, ...between},
  os_ad_proceed_btn: orangeButton,
  os_ad_modal: dimmed,
  os_ad_flatlist_box: {...panel, width: '90%', maxHeight: '80%'},

  // Payment choice
  os_pv_header: orangeBar,
  os_pv_bagtotal: {...between, ...whiteBox},
  os_pv_address_box: whiteBox,
  os_pv_address_header: {...shouted, marginBottom: space.s},
  os_pv_amounts_box: whiteBox,
  os_pv_amount_list: {...between, paddingVertical: space.xs},
  os_pv_payselect_box: whiteBox,
  os_pv_paybuttons_box: {...row, flexWrap: 'wrap', gap: space.m},
  os_pv_pay_select: {...card, ...centred, flexGrow: 1, minHeight: 60},
  os_pv_proceed_btn: orangeButton,
  os_pv_name_text: shouted,

  // Order success and payment result
  os_s_top_container: {...centred, flex: 8, gap: space.m, padding: space.xl, backgroundColor: colors.primary},
  os_s_bottom_container: {...centred, flex: 4, gap: space.m, padding: space.l, backgroundColor: colors.white},
  os_s_top_product_image: {...circle(150), ...centred, overflow: 'hidden', backgroundColor: colors.white},
  os_success_image: {...square(150), resizeMode: 'contain'},
  os_flaires_image: {...square(200), position: 'absolute', opacity: 0.3},
  os_s_text_1: {fontSize: font.header, fontWeight: 'bold', textAlign: 'center', color: colors.white},
  os_s_text_2: submitText,
  os_s_orderid: {...strong, textAlign: 'center'},
  os_s_backbtn: {...orangeButton, width: '80%', borderRadius: radius.l},

  // Ratings and replies
  os_rt_header: orangeBar,
  os_rt_container: {flex: 1, backgroundColor: shades.panel},
  os_rt_flatlist_box: whiteBox,
  os_rt_flatlist_box_1: {...row, alignItems: 'flex-start', gap: space.m},
  os_rt_left_box: {width: 50},
  os_rt_right_box: {flex: 1},
  os_rt_image_box: {...circle(50), overflow: 'hidden'},
  os_rt_imgstyle: square(50),
  os_rt_name_box: between,
  os_rt_time_box: {fontSize: font.tiny, color: shades.stamp},
  os_rt_comment_text_1: {fontSize: font.body, lineHeight: 22, color: colors.text},
  os_rt_avarage_rating_box: {...row, ...whiteBox, gap: space.m},
  os_rt_avarage_rating: {fontSize: font.large, fontWeight: 'bold', color: colors.primary},
  os_rt_avarage_rating_text: small,
  os_rt_rating_filter_box: {...row, flexWrap: 'wrap', gap: space.s, padding: space.m},
  os_rt_rating_filter: {
    ...centred,
    minHeight: 36,
    paddingHorizontal: space.m,
    borderWidth: 1,
    borderRadius: radius.l,
    borderColor: colors.border,
    backgroundColor: colors.white,
  },
  os_rt_rating_filter_text: small,
  os_rt_replies_box: {...greyBox, marginTop: space.s, borderRadius: radius.s},
  os_rt_reply_name_box: between,
  os_rt_replay_input: {...boxedInput, marginTop: space.s},

  // My orders
  os_mo_header: {...orangeBar, backgroundColor: '#F46335'},
  os_mo_header_text: orangeBarText,
  os_mo_search_box: {...row, margin: space.m, paddingHorizontal: space.m, borderRadius: radius.s, backgroundColor: colors.white},
  os_mo_search_field: fieldText,
  os_mo_order_tabs_box: {flex: 1, backgroundColor: colors.screen},
  os_mo_wizardItem: rowCard,
  os_mo_viewbutton: smallButton,

  // Order details and dimmed modals
  os_od_header: orangeBar,
  os_od_header_text: orangeBarText,
  os_od_payment_box: {...row, ...whiteBox, gap: space.m},
  os_od_payment_boxs: {...greyBox, ...centred, flex: 1, borderRadius: radius.s},
  os_od_invoice_box: {...between, ...whiteBox},
  os_od_order_status_btn: {...smallButton, backgroundColor: shades.dark},
  os_od_details_box: {...row, ...whiteBox, gap: space.m},
  os_od_image_box: {...square(80), overflow: 'hidden', borderWidth: 1, borderRadius: radius.s, borderColor: colors.border},
  os_od_details_name: shouted,
  os_od_amount_box: whiteBox,
  os_od_details_amounts: {...between, paddingVertical: space.xs},
  os_od_modalView: {...panel, width: '90%'},
  os_od_modal: dimmed,
  os_od_centeredView: dimmed,

  // Categories
  os_cat_singleCat: {...row, gap: space.m, ...whiteBox},
  os_cat_singleSubCat: {...centred, width: '33.33%', padding: space.s},
  os_subcat_icon: {...square(60), resizeMode: 'contain'},
  os_cat_text: {...small, textAlign: 'center'},
  os_cat_buttons_box: {...greyBox, ...between},

  // Dashboards
  os_dash_header: orangeBar,
  os_dash_statics_box: whiteBox,
  os_dash_statics_header: {...strong, marginBottom: space.s},
  os_dash_statics_list_box: {...between, flexWrap: 'wrap'},
  os_dash_statics_list: {...card, ...row, gap: space.s, width: '48%', marginBottom: space.m},
  os_dash_statics_image: {...square(35), resizeMode: 'contain'},
  os_dash_status_box: whiteBox,
  os_dash_status_header: {...between, marginBottom: space.s},
  os_dash_status_list_box: {...between, flexWrap: 'wrap'},
  os_dash_status_list: {
    ...centred,
    width: '48%',
    minHeight: 70,
    marginBottom: space.m,
    padding: space.s,
    borderRadius: radius.m,
    backgroundColor: '#2C62FF',
  },
  os_see_all_btn_text: {fontSize: font.small, fontWeight: '600', color: colors.accent},

  // Flash sale
  os_item_flashSale: {width: 150, marginRight: space.s, padding: 5, borderRadius: radius.s, backgroundColor: colors.white},
  os_item_flashSale_image_box: {width: '100%', height: 120},
  os_item_flashSale_image: fitted,
  os_item_flashSale_price: price,
  os_item_flashSale_progressbar: {width: 140, height: 20, overflow: 'hidden', borderRadius: 10, backgroundColor: '#FEB027'},
  os_item_flashSale_progress2: {height: 20, borderRadius: 10, backgroundColor: colors.primary},
  os_item_flashSale_discount_amount: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 40,
    height: 30,
    lineHeight: 30,
    borderTopLeftRadius: 15,
    borderBottomLeftRadius: 15,
    fontSize: font.tiny,
    fontWeight: 'bold',
    textAlign: 'center',
    color: colors.white,
    backgroundColor: colors.primary,
  },

  // Banners, featured label, favourites, new arrivals, popular categories
  os_discounted_banner_box: {...banner, width: 270, marginRight: space.m},
  os_discounted_banner_absolute: bannerCircle(100),
  os_discounted_banner_headText: bannerHead,
  os_discounted_banner_discount: bannerFigure,
  os_discounted_banner_button: bannerButton,
  os_header_text_featured: {fontSize: font.title, fontWeight: 'bold', color: '#FDB83D'},
  os_fevorite_box: shelfItem,
  os_fevorite_img: shelfPicture,
  os_newarrival_box: shelfItem,
  os_newarrival_img: shelfPicture,
  os_popularCat_box: {...row, flexWrap: 'wrap', backgroundColor: colors.white},
  os_popular_category: {...centred, width: '25%', padding: space.s},
  os_popularCat_image: {...square(50), resizeMode: 'contain'},

  // Vendor application
  os_vendor_appli_top_banner: {width: '100%', height: 150, resizeMode: 'cover'},
  os_vendor_appli_tiele: {marginVertical: space.m, fontSize: font.header, fontWeight: 'bold', textAlign: 'center', color: colors.primary},
  os_vendor_appl_inputs: boxedInput,
  os_vendor_appl_input_box: {...greyBox, marginBottom: space.s, borderRadius: radius.s},
  os_vendor_appl_input_label: {marginBottom: space.xs, fontSize: font.small, color: '#222222'},
  os_vendor_appl_select_input: {...boxedInput, ...between},
  os_vendor_appl_textarea: {...boxedInput, minHeight: 110, paddingVertical: space.m, textAlignVertical: 'top'},
  os_vendor_appl_submit: orangeButton,

  // Vendor dashboard, product upload and holiday switch
  os_vendor_dash_name: {fontSize: font.header, fontWeight: 'bold', color: colors.text},
  os_vendor_dash_colored_box: {...banner, width: '100%', marginBottom: space.m},
  os_vendor_dash_colored_absolute: bannerCircle(150),
  os_vendor_dash_colored_headText: bannerHead,
  os_vendor_dash_colored_discount: bannerFigure,
  os_vendor_dash_colored_button: bannerButton,
  os_vendor_dash_cog: {...centred, ...square(44)},
  os_vendor_upload_product: {...wideButton, backgroundColor: shades.dark},
  os_vendor_product_upload_submit: orangeButton,
  os_vendor_addNew: {...smallButton, backgroundColor: shades.dark},
  os_vendor_manage_button: smallButton,
  os_vendor_holidaySwitch: {...between, ...whiteBox},

  // Vendor products
  os_vproducts_summery_box: {...between, ...whiteBox, gap: space.s},
  os_vproducts_s_single_btn: {...smallButton, flex: 1, backgroundColor: shades.dark},
  os_vproducts_s_single_box: {...greyBox, ...centred, flex: 1, borderRadius: radius.s},
  os_vproducts_s_single_text: {...small, textAlign: 'center'},

  // Security PIN
  pin_centeredView: {...centred, width: '100%', height: 400},
  pin_modalView: {...panel, width: '95%', height: '75%'},
} satisfies StyleGroup;
