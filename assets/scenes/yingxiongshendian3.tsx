/** Introduces a hero: who he is, how strong, and what he can do. */

import {
  AptitudeBadge,
  Attribute,
  CloseButton,
  Heading,
  HeroCell,
  Row,
  SkillCell,
  Text,
  Window,
} from '#pieces';

/**
 * Sets out a small window about one hero: his card with name, type and strength on a light row,
 * then his attributes in two columns and his skills in a single line.
 */
const WIDTH = 640;
/**
 * WIDTH less 30 on each side. Two attributes fill it to the last pixel, 2 * 278 + 24 = 580, so a
 * narrower INNER would call for narrower cells.
 */
const INNER = 580;

/**
 * Name, grade and badge stand in an hBox because the name has no fixed width: a longer one pushes
 * the other two along instead of running under them.
 */
export default (
  <view width={WIDTH} height={540} centerX={0} centerY={0}>
    <Window width={WIDTH} />
    <Row kind="light" x={14} y={14} width={WIDTH - 28} height={172} />
    <HeroCell var="boxCard" x={34} y={38} />
    <hBox x={182} y={34} height={48} space={10} align="middle">
      <Text var="labName" fontSize={34} bold />
      <Text var="labGrade" fontSize={26} bold />
      <AptitudeBadge var="ziZhiBox" showHeXin />
    </hBox>
    <Text var="labType" x={182} y={90} />
    <hBox x={182} y={128} height={40} space={8} align="middle">
      <image skin="ui/baseImg/10002.png" width={34} height={34} />
      <Text var="labCP" fontSize={32} bold color="#8f4404" />
    </hBox>
    <box var="boxAttr" x={30} y={204} width={INNER} height={90}>
      <list var="listAttr" width={INNER} height={84} repeatX={2} spaceX={24} spaceY={8}>
        <Attribute width={278} />
      </list>
    </box>
    <Heading text="技能" x={30} y={310} width={INNER} />
    <list var="listSkill" x={30} y={358} width={INNER} height={132} repeatY={1} spaceX={40}>
      <SkillCell isNamed />
    </list>
    <CloseButton right={-24} y={-24} width={72} height={72} />
  </view>
);
