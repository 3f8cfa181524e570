/**
 * The new hero offers to help for some days: who he is, what he can do, and for whom he stands in.
 */

import {
  AptitudeBadge,
  Foot,
  Heading,
  Low,
  Medal,
  Medals,
  Page,
  PaleText,
  Ribbon,
  RichText,
  Scene,
  SkillCell,
  TimeLeft,
} from '#pieces';

/**
 * Shows a hero on loan in a high scene and, on the sheet below, his skills, a text about the help
 * and the button that accepts it. The rows of the sheet count from this border, at 788, 844 and
 * 994, so they follow when it moves. The skill list has no width of its own.
 */
const EDGE = 740;

/**
 * The hBox around the skill list keeps it in the middle however many skills there are.
 */
export default (
  <Page
    bar={false}
    scene={
      <Scene var="imgBanner" edge={EDGE} grows titleVar="labName">
        <PaleText var="labDesc" x={32} y={206} width={380} />
        <TimeLeft var="labTickAct" x={42} y={248} />
        <AptitudeBadge var="boxAptitude" x={40} y={312} width={110} />
        <Medals side="right">
          <Medal var="btnDesc" sign="rules" text="规则" />
        </Medals>
        <box bottom={0} width={750} height={EDGE} mouseThrough>
          <box var="boxModel" x={215} y={230} width={370} height={462} mouseEnabled />
          <Ribbon var="img_fcname" />
        </box>
      </Scene>
    }
  >
    <Low>
      <Heading text="他的技能" x={24} y={EDGE + 48} />
      <hBox centerX={0} y={EDGE + 104}>
        <list var="listSkill" height={132} repeatY={1} spaceX={28}>
          <SkillCell isNamed />
        </list>
      </hBox>
      <RichText var="htmlHelp" x={40} y={EDGE + 254} width={670} align="center" fontSize={26} />
      <Foot gold={{ var: 'btnGet', label: '请来帮忙', dot: 'imgTip' }} />
    </Low>
  </Page>
);
