/**
 * The page of funds: those for holders of a month card, and room for those that grow with the
 * player.
 */

import {
  Dot,
  EdgeTabs,
  GoldButton,
  JadeButton,
  Medal,
  Medals,
  MoreBelow,
  Page,
  PaleText,
  Row,
  Scene,
  SpreadingList,
  Text,
  TimeText,
} from '#pieces';

/**
 * Lower edge of the scene, on which the tabs sit. The line with the time and the list of days are
 * measured from it: 466 + 14 = 480 and 466 + 54 = 520.
 */
const EDGE = 466;
/**
 * Pins a box to all four sides of its parent, so it follows the screen's height. boxSign needs
 * this, as its list stretches between a top and a bottom.
 */
const fill = { left: 0, right: 0, top: 0, bottom: 0 };
/**
 * One day's cell. Five fit side by side, 5 * 134 + 4 * 8 = 702 of the list's 710, and a sixth
 * would need 844. The glowing border is derived from it and sticks out by 8 on each side, 150 by
 * 178.
 */
const DAY = { width: 134, height: 162 };
/**
 * Shared by the two lines of sums, which start 42 apart and so leave 2 between them. Without "as
 * const" the type of align would widen from 'middle' to string.
 */
const LINE = { height: 40, space: 8, align: 'middle' } as const;
/**
 * Pale letters with a dark stroke, to be read on the painted scene. It is the base for sum as
 * well, so a change here reaches the numbers too.
 */
const pale = { fontSize: 25, color: '#fff3d6', bold: true, stroke: 4, strokeColor: '#1d1921' };
/**
 * Same as pale but larger and golden, since the later keys replace the spread ones. buyGet again
 * overrides the size with 30, which works because fontSize comes after the spread.
 */
const sum = { ...pale, fontSize: 36, color: '#ffe59e' };

/**
 * boxjijin starts hidden and empty, a place for another fund's view over the scene, while boxSign
 * holds the month card's parts. boxGo and boxAct share a middle, 326 + 35 = 338 + 23 = 361, so one
 * of them is to be seen at a time. imgBubble comes after btnBuy in order to lie on its corner.
 * Four of the tabs carry a tag, fund0 to fund3, and the first two have none, so code that tells
 * tabs apart by tag must allow for its absence.
 */
export default (
  <Page
    bar={false}
    scene={
      <>
        <Scene var="imgTop" edge={EDGE} title="月卡基金">
          <hBox x={32} y={208} {...LINE}>
            <label text="共值" {...pale} />
            <label var="totalValue" {...sum} />
            <label text="元宝" {...pale} />
          </hBox>
          <hBox x={32} y={250} {...LINE}>
            <label text="买下立得" {...pale} />
            <label var="buyGet" {...sum} fontSize={30} />
            <label text="元宝" {...pale} />
          </hBox>
          <box x={296} y={194} width={104} height={104} rotation={-10}>
            <image skin="ui/recharge/times.png" width={104} height={104} />
            <label var="imgNum" width={104} height={104} align="center" valign="middle" {...sum} />
          </box>
          <Medals side="right">
            <Medal var="btnIntro" sign="rules" text="规则" />
          </Medals>
        </Scene>
        <box var="boxjijin" {...fill} mouseThrough visible={false} />
      </>
    }
  >
    <box var="boxSign" {...fill} mouseThrough>
      <GoldButton var="btnBuy" x={28} y={322} width={250} height={78} labelSize={32} />
      <box var="imgBubble" x={206} y={302} width={90} height={34}>
        <image skin="ui/recharge/band.png" width={90} height={34} />
        <PaleText text="折扣" width={90} height={34} align="center" valign="middle" />
      </box>
      <JadeButton var="boxGo" label="去激活月卡" x={292} y={326} width={200} height={70} />
      <box var="boxAct" x={292} y={338} width={200} height={46}>
        <image skin="ui/baseImg/time.png" width={200} height={46} />
        <PaleText text="月卡生效中" width={200} height={46} align="center" valign="middle" />
      </box>
      <hBox x={32} y={EDGE + 14} height={32} space={8} align="middle">
        <Text var="labTimeMaster" color="#7a5140" />
        <TimeText var="labTime" fontSize={25} color="#8f4404" color1="#8f4404" stroke={0} bold />
      </hBox>
      <SpreadingList
        var="listRwd"
        x={24}
        top={EDGE + 54}
        bottom={118}
        width={710}
        spaceX={8}
        spaceY={9}
        vScrollBarSkin=""
      >
        <box runtime="render.pay.RTJiJinCell" {...DAY}>
          <Row name="ground" {...DAY} />
          <image
            name="LEDborder"
            skin="ui/baseImg/row_light.png"
            x={-8}
            y={-8}
            width={DAY.width + 16}
            height={DAY.height + 16}
          />
          <Text name="day" y={8} width={DAY.width} align="center" bold />
          <box name="ctn" x={17} y={46} width={100} height={100} />
          <image name="state1" skin="ui/baseImg/tx_ylq.png" x={24} y={52} width={86} height={86} />
          <Dot name="tip" x={DAY.width - 20} y={-4} />
        </box>
      </SpreadingList>
      <MoreBelow var="imgArr" bottom={118} />
    </box>
    <EdgeTabs
      var="tabChange"
      edge={EDGE}
      checkWithTag
      tabs={[
        { text: '特惠', dot: 'thTip' },
        { text: '豪华', dot: 'hhTip' },
        { text: '等级', dot: 'Tip1', tag: 'fund0' },
        { text: '试炼塔', dot: 'Tip2', tag: 'fund1' },
        { text: '炼狱塔', dot: 'Tip3', tag: 'fund2' },
        { text: '通天塔', dot: 'Tip4', tag: 'fund3' },
      ]}
    />
  </Page>
);
