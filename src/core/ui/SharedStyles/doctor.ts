import {colors, font, space} from '../tokens';
import {boxedInput, card, centred, circle, greyScreen, iconTiles, orangeBar, row, shades, wideButton, type StyleGroup} from './pieces';

/** The online doctor. */
export const doctorApp_styles = {
  da_container: greyScreen,
  da_pd_container: greyScreen,
  da_topWrapper: iconTiles.wrapper,
  da_topItem: iconTiles.item,
  da_topIcon_wrapper: iconTiles.icon,
  da_topIcon: iconTiles.picture,
  da_topText: iconTiles.text,
  da_heading: {...centred, minHeight: 45, padding: space.s, backgroundColor: shades.lightOrange},
  da_heading_text: {fontSize: font.title, fontWeight: 'bold', color: colors.white},
  da_item: {...card, ...row, gap: space.m, marginBottom: space.s},
  da_imgstyle: circle(70),
  da_ad_header: orangeBar,
  da_vendor_appl_input_box: {marginBottom: space.m},
  da_vendor_appl_input_label: {marginBottom: space.xs, fontSize: font.small, color: colors.text},
  da_vendor_appl_inputs: boxedInput,
  da_pv_paybuttons_box: {...row, flexWrap: 'wrap', gap: space.m, padding: space.m},
  da_pv_pay_select: {...card, ...centred, flexGrow: 1, minHeight: 60},
  da_vendor_product_upload_submit: {...wideButton, backgroundColor: colors.primary},
} satisfies StyleGroup;
