/**
 * The trials beside a new hero: six stages of a chapter, or of a difficulty, and what they bring
 * together.
 */

import {
  ChestBar,
  EdgeTabs,
  EventPage,
  GoldButton,
  JadeButton,
  Medal,
  Medals,
  PaleText,
  Row,
  Shine,
  Text,
  Thing,
} from '#pieces';

/**
 * Three stages and two gaps fill the list exactly: 3 * 222 + 2 * 18 = 702.
 */
const WIDTH = 222;
/**
 * Two rows take 2 * 214 + 16 = 444, so the six stages end at 562 + 444 = 1006, above what begins
 * at 1034.
 */
const HEIGHT = 214;
/**
 * One place for three buttons, centred in the stage as 21 + 180 + 21 = 222. It ends at 202 and
 * leaves 12 below.
 */
const button = { x: 21, y: 138, width: 180, height: 64 };

/**
 * The buttons fight, again and off lie exactly on each other and none is hidden here, so just one
 * may be visible at a time; otherwise the last, off, covers the others. It has no label of its own
 * here, and its smaller letters leave room for longer words. Shine comes first and so lies beneath
 * the ground.
 */
const Stage = () => (
  <box width={WIDTH} height={HEIGHT}>
    <Shine name="light" width={WIDTH} height={HEIGHT} />
    <Row name="ground" width={WIDTH} height={HEIGHT} />
    <Text name="name" y={10} width={WIDTH} align="center" fontSize={26} bold />
    <Thing name="thing" x={69} y={46} />
    <image name="had" skin="ui/baseImg/had.png" x={126} y={100} width={34} height={34} />
    <GoldButton name="fight" label="挑战" {...button} />
    <JadeButton name="again" label="再战" {...button} />
    <JadeButton name="off" disabled labelSize={24} {...button} />
  </box>
);

/** To the chapter or difficulty before, and to the next. */
const Arrow = ({ scaleX, ...props }: { var: string; x: number; scaleX?: number }) => (
  <scaleButton y={484} width={90} height={72} {...props}>
    <image skin="ui/baseImg/arrow.png" x={scaleX ? 56 : 34} y={14} scaleX={scaleX} />
  </scaleButton>
);

/**
 * Arrow, count and arrow join without a gap: 24 to 114, 114 to 636, 636 to 726. The mirrored arrow
 * is drawn leftwards from 56, which is 90 - 34, so both buttons are mirror images. listTask and
 * TeamBox begin at the same point and are both visible here, so the one that doesn't belong to the
 * chosen tab has to be hidden.
 */
export default (
  <EventPage
    onScene={
      <>
        <scaleButton var="boxHelp" x={28} y={306} width={150} height={92}>
          <image skin="ui/baseImg/slot_ink.png" width={92} height={92} />
          <image var="HeadImg" x={6} y={6} width={80} height={80} />
          <image skin="ui/baseImg/pill.png" x={62} y={50} width={92} height={40} />
          <PaleText
            var="BmpNum"
            x={66}
            y={50}
            width={84}
            height={38}
            align="center"
            valign="middle"
            bold
          />
        </scaleButton>
        <EdgeTabs
          var="tabType"
          tabs={[{ text: '英雄试炼', dot: 'imgTip0' }, { text: '公会试炼' }]}
          width={440}
        />
      </>
    }
    atRight={
      <Medals side="right">
        <Medal var="btnIntro" sign="rules" text="规则" />
      </Medals>
    }
  >
    <Text
      var="Nowcount"
      x={114}
      y={484}
      width={522}
      height={72}
      align="center"
      valign="middle"
      fontSize={32}
      bold
    />
    <Arrow var="btnPre" x={24} scaleX={-1} />
    <Arrow var="btnNext" x={636} />
    <list var="listStage" x={24} y={562} width={702} repeatX={3} spaceX={18} spaceY={16}>
      <Stage />
    </list>
    <ChestBar var="listTask" x={24} y={1034} />
    <box var="TeamBox" x={24} y={1034} width={702} height={130}>
      <image skin="ui/baseImg/banner.png" width={702} height={130} />
      <PaleText text="最好成绩" x={40} y={26} />
      <PaleText var="LevLabel" x={40} y={62} fontSize={32} bold />
      <Medal var="btnDetail" sign="record" text="记录" isOnInk x={336} y={17} />
      <JadeButton var="BtnReverse" label="重新开始" x={446} y={29} width={220} height={72} />
    </box>
  </EventPage>
);
