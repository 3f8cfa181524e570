/** How likely an assist is to come when somebody falls, and how that is raised. */

import { Costs, Divider, HeroHead, RichText, Row, SoleButton, Text, Window } from '#pieces';

/**
 * Lays out a window for one skill: its icon, name and description on top, the effect now and at
 * the next level below, then the cost, a notice that the limit is reached, and the button to raise
 * it.
 */
const WIDTH = 690;

/**
 * The blocks are placed by hand from top to bottom: the upper box ends at 260, the divider is at
 * 268, the lower box fills 284 to 434 and the cost 452 to 502. A taller block means moving all
 * below it.
 */
export default (
  <view width={WIDTH} height={640} centerX={0} centerY={0}>
    <Window width={WIDTH} titleVar="tipTitle" title="混沌降临" cross />
    <box var="boxTop" x={28} y={90} width={634} height={170}>
      <HeroHead var="icon" size={124} x={20} y={20} />
      <Text var="labSkill" x={166} y={18} fontSize={28} bold />
      <Text var="labskdesc" text="被动技能" right={20} y={24} fontSize={22} color="#7a5140" />
      <RichText var="htmlskdesc" x={166} y={62} width={450} />
    </box>
    <Divider x={30} y={268} width={630} />
    <box var="boxBottom" x={28} y={284} width={634} height={150}>
      <Row width={634} height={150} />
      <Text text="【技能效果】" x={16} y={26} color="#7a5140" />
      <RichText var="htmlDetail" x={176} y={26} width={440} />
      <Text var="LabNext" text="【下级效果】" x={16} y={88} color="#7a5140" />
      <RichText var="htmlDetail2" x={176} y={88} width={440} />
    </box>
    <box var="boxCost" y={452} width={WIDTH} height={50}>
      <Text text="消耗：" x={196} height={50} valign="middle" />
      <Costs var="listCost" />
    </box>
    <Text var="labMax" text="当前技能已达上限" y={540} width={WIDTH} align="center" fontSize={26} />
    <SoleButton var="btnUpgrade" label="技能提升" />
  </view>
);
