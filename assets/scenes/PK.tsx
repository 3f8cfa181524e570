/**
 * The arena: one's own place, those whom one may challenge, the season's chests, and what belongs
 * to it.
 */

import {
  ChestBar,
  GoldButton,
  GoldText,
  JadeButton,
  Low,
  Medal,
  Page,
  PaleText,
  TallBox,
  Thing,
  TimeText,
} from '#pieces';
import { BAR, BEYOND } from './pieces/bars';

/** Where the foot begins. */
const FOOT = 1088;

/**
 * Three of these stand side by side in the list, 3 * 243 = 729 of its 734; further ones are
 * reached by scrolling. The gold and the jade button have the same rectangle, so only one should
 * be visible, or the jade one hides the other and takes its presses. The tag reaches 19 over the
 * button's upper edge (497 + 34 = 531 against 512) and takes no mouse, which keeps that corner of
 * the button alive.
 */
const Rival = () => (
  <box runtime="render.runtime.JJC.RTJJCRItm" width={243} height={580}>
    <image name="stone" skin="ui/arena/stone.png" x={12} y={350} width={220} height={78} />
    <TallBox name="model" x={122} y={376} />
    <GoldText name="points" x={12} y={384} width={220} align="center" fontSize={24} />
    <PaleText name="name" y={430} width={243} align="center" fontSize={27} bold />
    <GoldText name="might" y={463} width={243} align="center" fontSize={25} />
    <GoldButton name="gold" label="挑战" x={16} y={512} width={212} height={70} />
    <JadeButton name="jade" label="挑战" x={16} y={512} width={212} height={70} />
    <box name="tag" x={146} y={497} width={96} height={34} mouseEnabled={false}>
      <image skin="ui/arena/tag.png" width={96} height={34} />
      <PaleText name="word" width={96} height={33} align="center" valign="middle" stroke={0} />
    </box>
  </box>
);

/**
 * The order here is the order on the screen, from left to right. Each place is 14 + at * 125, so
 * the six begin at 14, 139, 264, 389, 514 and 639; a seventh would begin at 764, outside the page.
 * "as const" keeps the signs as literal types instead of plain strings.
 */
const medals = [
  { var: 'btnDef', text: '防守阵容', sign: 'defence' },
  { var: 'btnRecord', text: '战报', sign: 'record', dot: 'imgTipRecord' },
  { var: 'btnRank', text: '排行', sign: 'rank' },
  { var: 'btnWorship', text: '膜拜', sign: 'worship', dot: 'imgWorTip' },
  { var: 'btnShop', text: '商店', sign: 'shop' },
  { var: 'btnIntro', text: '规则', sign: 'rules' },
] as const;

/**
 * The foot's strip fills what is left between FOOT and the bar, 1334 - 1088 - BAR, and takes the
 * mouse, so that presses do not go through it; the medals come after it to lie on top. The preview
 * of a chest is hidden at first and has no x, which must be set before it is shown. It ends at
 * 924, 10 above the chests, and covers the row with the refresh button while open. The plus is
 * pressed on 72 * 72 though its picture is 44 wide.
 */
export default (
  <Page bar={false} scene={<box />}>
    <PaleText text="我的排名" x={26} y={112} fontSize={24} />
    <hBox x={26} y={136} height={72} space={14} align="bottom">
      <GoldText var="labMyRank" fontSize={60} />
      <PaleText var="labMyScore" height={44} fontSize={26} />
    </hBox>
    <hBox right={26} y={112} height={36} space={12} align="middle">
      <PaleText var="labDay" fontSize={24} />
      <TimeText var="labTime" fontSize={26} color="#fff3c8" color1="#fff3c8" bold />
    </hBox>
    <Low>
      <list
        var="listChaPlayer"
        x={8}
        y={250}
        width={734}
        height={590}
        repeatY={1}
        hScrollBarSkin=""
      >
        <Rival />
      </list>
      <image
        var="imgMore"
        skin="ui/baseImg/chevron.png"
        x={722}
        y={560}
        anchorX={0.5}
        anchorY={0.5}
      />
      <JadeButton
        var="btnRefresh"
        label="换一批"
        x={24}
        y={842}
        width={150}
        height={58}
        labelSize={25}
      />
      <box x={196} y={847} width={170} height={46}>
        <image skin="ui/baseImg/cost.png" width={170} height={46} />
        <image var="imgIcon" skin="icon/sicon_207016.png" x={8} y={1} width={44} height={44} />
        <PaleText var="labItemCnt" x={56} width={66} height={44} valign="middle" fontSize={25} />
        <scaleButton var="btnGetItem" x={108} y={-13} width={72} height={72}>
          <image skin="ui/baseImg/btn_add.png" x={14} y={14} width={44} height={44} />
        </scaleButton>
      </box>
      <checkBox
        var="checkSkip"
        skin="ui/baseImg/checkbox.png"
        label="跳过战斗"
        x={566}
        y={852}
        labelSize={25}
        labelColors="#fff5e3"
        labelStroke={4}
        labelStrokeColor="#1d1921"
      />
      <ChestBar var="listRwd" x={24} y={934} />
      <box var="imgPreviewBG" y={800} width={220} height={124} visible={false}>
        <image skin="ui/baseImg/dark.png" left={0} right={0} height={124} />
        <list var="listPrivew" x={20} y={20} width={188} height={84} repeatY={1} spaceX={10}>
          <Thing />
        </list>
      </box>
      <image
        skin="ui/baseImg/bar_bottom.png"
        y={FOOT}
        left={BEYOND}
        right={BEYOND}
        height={1334 - FOOT - BAR}
        mouseEnabled
      />
      {medals.map(({ ...medal }, at) => (
        <Medal {...medal} x={14 + at * 125} y={FOOT + 10} />
      ))}
    </Low>
  </Page>
);
