/** The first page: how strong the hero is, and what he can do. */

import { Attribute, SkillCell, Text, Well } from '#pieces';
import { Page } from './layout';

/** A number with what it counts. */
const Fact = ({ name, field, x }: { name: string; field: string; x: number }) => (
  <>
    <Text text={name} x={x} height={44} valign="middle" fontSize={22} />
    <Text var={field} x={x + 56} height={44} valign="middle" fontSize={26} bold />
  </>
);

export const DetailsPage = () => (
  <Page var="boxdetail">
    <box var="boxjie" width={690} height={48}>
      <Well width={690} height={48} />
      <Fact name="等级" field="labLevel" x={30} />
      <Fact name="品阶" field="labIns" x={190} />
      <Fact name="星级" field="labstar" x={330} />
      <scaleButton var="btnAttr" x={550} y={-12} width={140} height={72}>
        <Text
          text="全部属性"
          width={140}
          height={68}
          align="center"
          valign="middle"
          fontSize={22}
        />
      </scaleButton>
    </box>

    <list var="listAttrs" x={10} y={60} width={670} height={200} repeatX={2} spaceX={20} spaceY={4}>
      <Attribute width={320} />
    </list>

    <box var="boxSkillInfo" y={290} width={690} height={180} mouseThrough>
      <list var="listSkill" y={40} width={460} height={132} repeatY={1} spaceX={20}>
        <SkillCell isNamed />
      </list>
      <box var="boxXS" y={40} width={110} height={132} visible={false}>
        <image var="imgXs" width={100} height={100} mouseEnabled />
        <image var="imgXsLock" skin="ui/baseImg/img_suo.png" x={28} y={24} />
      </box>
    </box>
  </Page>
);
