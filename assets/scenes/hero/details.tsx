/** The first page: what the hero can do, and how strong he is. */

import { Dot, Heading, Row, SkillCell, Text, TreasureCell, Well } from '#pieces';
import { Page } from './layout';

/** A number with what it counts. */
const Fact = ({ name, field, x }: { name: string; field: string; x: number }) => (
  <hBox x={x} height={50} space={12} align="middle">
    <Text text={name} fontSize={22} />
    <Text var={field} fontSize={26} bold />
  </hBox>
);

/**
 * Meant for a cell 100 wide: from x -10 with a width of 120 its middle is at 50, and y 104 puts it
 * just below a picture 100 high. It may reach beyond its box, as under `boxEquip19`, which is only
 * 100 high.
 */
const Caption = ({ text }: { text: string }) => (
  <Text text={text} x={-10} y={104} width={120} align="center" fontSize={22} />
);

/**
 * Stacks three bands by fixed heights: the facts at 0, the skills from 58 and the attributes from
 * 236, so a taller band means moving those below it. In the middle band the `hBox` sets the
 * places, which is why its list and boxes have no x. The locks follow their pictures so as to lie
 * on top of them. Attributes stand in two columns, 2 × 340 + 10 = 690, and three rows of 56 with
 * gaps of 8 take 184 of the 190.
 */
export const DetailsPage = () => (
  <Page var="boxdetail">
    <box var="boxjie" width={690} height={52}>
      <Well width={690} height={52} />
      <Fact name="等级" field="labLevel" x={28} />
      <Fact name="品阶" field="labIns" x={190} />
      <Fact name="星级" field="labstar" x={330} />
      <scaleButton var="btnAttr" x={530} y={-10} width={160} height={72}>
        <Text
          text="全部属性"
          x={20}
          height={70}
          valign="middle"
          fontSize={22}
          color="#7a4c17"
          bold
        />
        <image skin="ui/baseImg/arrow.png" x={122} y={23} width={26} height={26} />
      </scaleButton>
    </box>

    <Heading text="技能" y={58} width={690} />
    <hBox var="boxSkillInfo" y={98} space={18} mouseThrough>
      <list var="listSkill" height={140} repeatY={1} spaceX={18}>
        <SkillCell isNamed />
      </list>
      <box var="boxXS" width={100} height={132}>
        <image var="imgXs" width={100} height={100} mouseEnabled />
        <image var="imgXsLock" skin="ui/baseImg/img_suo.png" x={28} y={24} />
        <Caption text="仙术" />
      </box>
      <TreasureCell var="boxEquip6">
        <image name="shape" tint="#5c3b38" alpha={0.3} x={20} y={20} width={60} height={60} />
      </TreasureCell>
      <box var="boxEquip19" width={100} height={100}>
        <image var="imgArtifact" skin="ui/baseImg/slot.png" width={100} height={100} />
        <image var="imgArtifactLock" skin="ui/baseImg/img_suo.png" x={28} y={28} />
        <Caption text="仙器" />
        <Dot var="imgTipArtifact" x={82} y={-8} />
      </box>
    </hBox>

    <Heading text="属性" y={236} width={690} />
    <list var="listAttrs" y={276} width={690} height={190} repeatX={2} spaceX={10} spaceY={8}>
      <box runtime="render.runtime.runtime.RTAbiCell" width={340} height={56}>
        <Row width={340} height={56} />
        <image name="icon" x={14} y={11} width={34} height={34} />
        <Text name="labName" x={60} height={54} valign="middle" fontSize={22} />
        <Text name="labAttr" x={168} height={54} valign="middle" bold />
      </box>
    </list>
  </Page>
);
