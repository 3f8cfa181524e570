/** The road of prestige: a level on each rock, and what it brings on a board beside it. */

import {
  BAR,
  Backdrop,
  BEYOND,
  Dark,
  Dot,
  fullScreen,
  GoldButton,
  GoldText,
  Medal,
  PaleText,
  PrestigeBadge,
} from '#pieces';

/**
 * The design height is the full screen less `BAR`. The view below is also pinned to all four sides
 * of its parent, so the parent's real size decides in the end, and what hangs from `bottom`
 * follows it.
 */
const HEIGHT = fullScreen.height - BAR;
/** News run over its lower edge. */
const FOOT = 146;

/** Its places are those of `PrestigeStage`, which puts them to the left or to the right. */
const Stage = () => (
  <box runtime="logic.mng.leader.PrestigeStage" width={750} height={353} mouseThrough>
    <image name="steps" y={-20} />
    <image name="rays" skin="ui/shengwang/rays.png" anchorX={0.5} anchorY={0.5} y={4} />
    <image name="rock" skin="ui/shengwang/rock.png" anchorX={0.5} y={114} />
    <box name="figures" y={156} />
    <image name="crowd" anchorX={0.5} y={38} />
    <image name="icon" anchorX={0.5} anchorY={0.5} />

    <box name="board" width={300} mouseEnabled>
      <Dark name="ground" width={300} top={0} bottom={0} />
      <image name="light" skin="ui/baseImg/chosen.png" left={-8} right={-8} top={-8} bottom={-8} />
      <PaleText name="lev" x={24} y={16} fontSize={30} bold />
      <PaleText name="gains" x={24} y={60} width={262} fontSize={27} leading={9} wordWrap />
      <image name="lock" skin="ui/baseImg/img_suo.png" right={18} y={14} width={28} height={34} />
      <image name="seal" skin="ui/shengwang/tx_ylq.png" right={-8} bottom={-10} />
      <GoldButton name="btnget" label="领取" centerX={0} bottom={14} width={236} height={70} />
      <Dot name="tip" right={-10} y={-12} />
    </box>
  </box>
);

/**
 * The list ends at `FOOT`, just where the lower bar begins, so no row is hidden behind it.
 * `boxmodel` and `imgGot` are siblings of the list and not part of a row: they are drawn over the
 * rocks and do not scroll with them, so code has to give them their places, and `boxmodel` has no
 * y here. The ring's -90 and -32 are half of its 180 by 64, which centres it on the origin of
 * `boxmodel`. `imgGot` starts with alpha 0 and stays unseen until that is raised. `Limit` stands
 * outside `boxlimit`, so hiding the box leaves the number visible.
 */
export default (
  <view width={750} height={HEIGHT} left={0} right={0} top={0} bottom={0} mouseThrough>
    <Backdrop skin="ui/bgs/prestige.jpg" />
    <list
      var="listStages"
      width={750}
      centerX={0}
      top={0}
      bottom={FOOT}
      repeatX={1}
      selectEnable={false}
      vScrollBarSkin=""
    >
      <Stage />
    </list>
    <box var="boxmodel" x={378}>
      <image
        var="imgRing"
        skin="ui/shengwang/img_xuanzhong.png"
        x={-90}
        y={-32}
        width={180}
        height={64}
      />
    </box>
    <image var="imgGot" anchorX={0.5} anchorY={0.5} alpha={0} />

    <box width={750} height={FOOT} centerX={0} bottom={0}>
      <image
        skin="ui/baseImg/bar_bottom.png"
        left={BEYOND}
        right={BEYOND}
        height={FOOT}
        mouseEnabled
      />
      <PrestigeBadge var="lablev" x={8} />
      <PaleText text="声望" x={134} y={20} fontSize={24} color="#d9cfe4" />
      <GoldText var="NowVal" x={194} y={10} fontSize={36} />
      <box var="boxlimit" x={134} y={62} width={300} height={46} mouseThrough>
        <PaleText text="下一级" y={6} fontSize={24} color="#d9cfe4" />
      </box>
      <PaleText var="Limit" x={220} y={64} fontSize={28} />
      <scaleButton var="btnget" y={46} width={72} height={72}>
        <image skin="ui/baseImg/btn_add.png" x={13} y={13} width={46} height={46} />
      </scaleButton>
      <Medal var="btnview" sign="rewards" text="预览" x={430} y={2} />
      <Medal var="btnattr" sign="total" text="属性" x={538} y={2} />
      <Medal var="btnrule" sign="rules" text="规则" x={646} y={2} />
    </box>
  </view>
);
