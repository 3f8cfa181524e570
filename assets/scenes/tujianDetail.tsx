/** A hero of the codex: himself before the land of his camp, below it what he can do. */

import {
  AptitudeBadge,
  Attribute,
  BigStars,
  Heading,
  Low,
  Medal,
  Medals,
  Page,
  PaleText,
  Ribbon,
  Scene,
  SkillCell,
  TreasureCell,
} from '#pieces';
import { Bubble } from './hero/identity';

/**
 * Height of the scene, and the base from which everything in Low is counted: the power line stands
 * at 660 + 46 = 706, the skills at 812, the attributes at 1016. Changing it moves both halves
 * together.
 */
const EDGE = 660;

/**
 * A negative scaleX mirrors the image about its own left edge, so the turned arrow is drawn
 * leftwards from x 69 while the other runs rightwards from 21. An arrow 48 wide covers 21 to 69
 * either way and stays in the middle of the 90 wide button.
 */
const Arrow = ({ name, x, turned }: { name: string; x: number; turned?: boolean }) => (
  <scaleButton var={name} x={x} y={330} width={90} height={90}>
    <image skin="ui/baseImg/arrow.png" x={turned ? 69 : 21} y={21} scaleX={turned ? -1 : 1} />
  </scaleButton>
);

/**
 * The box with the hero is tied to the bottom of the scene, so he keeps his distance from the edge
 * if the scene gets taller than EDGE, while pills, stars and names are counted from the top.
 * boxModel stands at 210 + 165 = 375, the middle of 750. boxTouch spans 210 to 540 and so stays
 * clear of the arrows, which end at 200 and begin at 550. The field labjob in the bubble and the
 * var labJob on the button differ only in case and are two separate things.
 */
export default (
  <Page
    strip={false}
    scene={
      <Scene var="imgLand" top={0} edge={EDGE} grows>
        <box width={750} height={EDGE} bottom={0} mouseThrough>
          <image skin="ui/hero/img_stand.png" centerX={0} y={480} width={420} height={144} />
          <box var="boxTouch" x={210} y={150} width={330} height={430} mouseEnabled>
            <box var="boxModel" x={165} y={400} />
          </box>
          <Arrow name="btnPrev" x={110} turned />
          <Arrow name="btnNext" x={550} />
        </box>
        <image skin="ui/baseImg/pill.png" centerX={0} y={22} width={300} height={56} />
        <image skin="ui/baseImg/pill.png" centerX={0} y={140} width={260} height={38} />
        <hBox centerX={-10} y={24} height={52} space={0} align="middle">
          <scaleButton var="btnicon" width={72} height={72}>
            <image var="imgCamp" x={10} y={10} width={52} height={52} />
          </scaleButton>
          <AptitudeBadge var="ziZhiBox" showHeXin />
          <PaleText var="labLev" fontSize={28} />
        </hBox>
        <BigStars var="listStar" centerX={0} y={84} />
        <scaleButton var="btnjob" centerX={0} y={123} width={300} height={72}>
          <PaleText var="labJob" width={300} height={72} align="center" valign="middle" />
        </scaleButton>
        <Medals side="right" top={0}>
          <Medal var="btnLegend" sign="story" text="传记" dot="imTipLegend" />
          <Medal var="btnComment" sign="comments" text="评论" />
          <Medal var="btnAttr" sign="total" text="属性" />
          <Medal var="btnWay" sign="place" text="获取途径" />
        </Medals>
        <Bubble var="imgdesc" text="阵营" field="labcamp" centerX={0} y={82} />
        <Bubble var="imgjobdesc" text="职业" field="labjob" centerX={0} y={185} />
        <Ribbon var="labName" />
      </Scene>
    }
  >
    <Low>
      <hBox centerX={0} y={EDGE + 46} height={44} space={8} align="middle">
        <image skin="ui/baseImg/10002.png" width={38} height={38} />
        <label var="labCP" fontSize={36} bold color="#8f4404" />
      </hBox>
      <Heading text="技能" x={24} y={EDGE + 104} />
      <list var="listSkill" x={48} y={EDGE + 152} width={520} height={140} repeatY={1} spaceX={40}>
        <SkillCell isNamed />
      </list>
      <TreasureCell var="boxJewel" x={596} y={EDGE + 152} />
      <Heading text="属性" x={24} y={EDGE + 308} />
      <list
        var="listAttrs"
        x={40}
        y={EDGE + 356}
        width={670}
        height={190}
        repeatX={2}
        spaceX={30}
        spaceY={10}
      >
        <Attribute width={320} />
      </list>
    </Low>
  </Page>
);
