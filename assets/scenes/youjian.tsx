/** The letters that the player has got. */

import { Dot, Foot, MoreBelow, Nothing, Page, PaleText, Scene, Text } from '#pieces';

/**
 * Draws a page with a count in its scene, a scrolling list of letters and two buttons at the foot.
 * The list hangs between EDGE and the foot by top and bottom, so it grows with the height of the
 * page.
 */
const EDGE = 230;

/**
 * The words for an empty box take the same top and bottom as the list, 254 and 262, and must
 * change with it. Rows can't be selected by the list itself, since selectEnable is off.
 */
export default (
  <Page
    strip={false}
    scene={
      <Scene var="imgAdptBg" skin="ui/bgs/post.jpg" top={0} edge={EDGE} shares title="邮件">
        <PaleText var="labMailCnt" right={28} y={EDGE - 52} fontSize={25} />
      </Scene>
    }
  >
    <list
      var="listMail"
      x={24}
      top={EDGE + 24}
      bottom={262}
      width={702}
      spaceY={12}
      vScrollBarSkin=""
      selectEnable={false}
    >
      <box runtime="render.mail.RTMailItm" width={702} height={94}>
        <image name="imgeback" skin="ui/baseImg/row.png" width={702} height={94} />
        <image name="imgMail" x={22} y={13} width={68} height={68} />
        <Text name="labTitle" x={112} height={94} valign="middle" fontSize={29} bold />
        <Text name="labTime" right={24} y={16} fontSize={24} />
        <Text name="labExpire" right={24} y={52} fontSize={22} color="#8f4404" />
        <Dot name="imgTip" x={74} y={6} />
      </box>
    </list>
    <MoreBelow var="imgArrow2" bottom={252} />
    <Nothing
      kind="letters"
      var="imgNothing"
      text="信箱是空的。鹤仙还在路上。"
      top={EDGE + 24}
      bottom={262}
    />
    <Foot jade={{ var: 'btnDel', label: '删除已读' }} gold={{ var: 'btnGet', label: '一键领取' }} />
  </Page>
);
