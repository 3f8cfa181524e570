/** An egg to smash, and above it the grand prize that the player has chosen. */

import { BoardPage, CostLine, Foot, GoldText, JadeButton, Medal, PaleText, Thing } from '#pieces';

/**
 * The chosen prize and the button that asks for a choice both take this place, so one can give way
 * to the other without a jump. Its middle is 285 + 90 = 375, the x at which the egg is smashed,
 * and it ends at 465, 15 short of btnchange.
 */
const GRAND = { x: 285, y: 262, width: 180, height: 190 };

/**
 * What comes later is drawn on top: the smashing in boxani, then the thing won, then the hammer.
 * The thing is anchored in its middle, so its scale of 1.5 grows around (375, 720) and not away
 * from it. The hammer turns around a point near the end of its handle side, and scaleX of -1
 * mirrors it there: 0.85 * 260 = 221 of it lies left of 610, from 389 on. The count stands in an
 * hBox between its words, so the line stays centred as the number changes.
 */
export default (
  <BoardPage bar={false} skin="ui/bgs/luckEggs.jpg" title="砸彩蛋" text="这活儿太细，锤子借你。">
    <Medal var="btnGift" sign="packs" text="礼包" x={8} y={262} />
    <Medal var="btntip" sign="rules" text="规则" x={8} y={386} />

    <box var="boxctn" {...GRAND}>
      <image skin="ui/baseImg/halo.png" x={-20} y={-34} width={220} height={220} />
      <Thing var="imgctn" size={124} x={28} y={14} />
      <GoldText text="大奖" y={146} width={180} align="center" fontSize={28} bold />
    </box>
    <JadeButton var="btnchange" label="换一份" x={480} y={314} width={150} height={72} />
    <scaleButton var="btnFRJL" {...GRAND}>
      <image skin="ui/baseImg/halo.png" x={-20} y={-34} width={220} height={220} />
      <image skin="ui/baseImg/chosen.png" x={24} y={10} width={132} height={132} />
      <GoldText
        text="+"
        x={28}
        y={14}
        width={124}
        height={112}
        align="center"
        valign="middle"
        fontSize={90}
      />
      <GoldText text="选大奖" y={146} width={180} align="center" fontSize={28} bold />
    </scaleButton>

    <box var="boxani" x={375} y={720} scaleX={1.25} scaleY={1.25} mouseEnabled={false} />
    <Thing
      var="imgWon"
      size={124}
      x={375}
      y={720}
      anchorX={0.5}
      anchorY={0.5}
      scaleX={1.5}
      scaleY={1.5}
      visible={false}
      mouseEnabled={false}
    />
    <image
      var="imgHammer"
      skin="icon/icon_430041.png"
      x={610}
      y={650}
      width={260}
      height={260}
      anchorX={0.15}
      anchorY={0.85}
      scaleX={-1}
      visible={false}
    />
    <hBox centerX={0} y={976} height={44} space={8} align="middle">
      <PaleText text="再砸" fontSize={26} />
      <GoldText var="labdesc" fontSize={36} bold />
      <PaleText text="个，大奖必来" fontSize={26} />
    </hBox>
    <Foot
      jade={{ var: 'btnGet1', label: '砸1个' }}
      gold={{ var: 'btnGet10', label: '砸10个' }}
      tall
    />
    <CostLine var="boxCost1" isOnInk x={166} y={1047} anchorX={0.5} />
    <CostLine var="boxCost10" isOnInk x={526} y={1047} anchorX={0.5} />
  </BoardPage>
);
