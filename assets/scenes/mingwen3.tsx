/** An inscription is raised: those of a kind above, the chosen one as it is and as it will be. */

import {
  CostLine,
  Dot,
  Nothing,
  RichText,
  Row,
  SoleButton,
  Switch,
  Text,
  Thing,
  Window,
} from '#pieces';

/**
 * A window with four kinds to switch between, a row of inscriptions that scrolls sideways, and
 * below it the chosen one before and after the upgrade with its cost. This size serves the row and
 * both steps, and the frame for the chosen cell is 4 larger on every side.
 */
const CELL = 104;

/**
 * The number goes into the field names, so the two steps give box1, labLev1 and attr1, then box2,
 * labLev2 and attr2. The picture is centred, as 63 + 104 + 63 = 230, and the second step has its
 * attributes in green.
 */
const Step = ({ at, x }: { at: 1 | 2; x: number }) => (
  <box var={`box${at}`} x={x} y={318} width={230} height={250}>
    <Thing name="one" size={CELL} x={63} />
    <Text var={`labLev${at}`} y={112} width={230} align="center" bold color="#8f4404" />
    <RichText
      var={`attr${at}`}
      y={150}
      width={230}
      align="center"
      fontSize={23}
      leading={6}
      color={at === 2 ? '#29794f' : '#5c3b38'}
    />
  </box>
);

/**
 * Whatever concerns the chosen inscription lies in boxOne, which can thus be hidden as a whole
 * when the row is empty. It covers the window and so lets touches through, or the switch and the
 * row beneath could not be tapped.
 */
export default (
  <view width={640} height={788} centerX={0} centerY={0}>
    <Window width={640} title="铭文升级" cross />
    <box y={80} width={640} height={56}>
      <Switch
        var="radioGroup"
        width={576}
        words={[{ text: '战纹' }, { text: '印记' }, { text: '符印' }, { text: '技能' }]}
      />
    </box>
    <list
      var="listBag"
      x={30}
      y={156}
      width={590}
      height={CELL + 26}
      repeatY={1}
      spaceX={15}
      hScrollBarSkin=""
    >
      <box width={CELL} height={CELL + 24} mouseEnabled>
        <Thing name="thing" size={CELL} mouseEnabled={false} />
        <image
          name="select"
          skin="ui/baseImg/chosen.png"
          x={-4}
          y={-4}
          width={CELL + 8}
          height={CELL + 8}
        />
        <Dot name="tip" x={CELL - 20} y={-6} />
      </box>
    </list>
    <Nothing kind="books" of="listBag" text="还没有这种铭文，转盘里会有" y={300} />
    <box var="boxOne" width={640} height={788} mouseThrough>
      <Row x={28} y={300} width={584} height={280} />
      <Step at={1} x={50} />
      <image var="imgArrow" skin="ui/baseImg/arrow.png" centerX={0} y={350} />
      <Step at={2} x={360} />
      <hBox var="boxCost" centerX={0} y={596} height={44} space={40} align="middle">
        <CostLine var="boxCost1" />
        <CostLine var="boxCost2" />
      </hBox>
      <SoleButton var="btnUp" label="升级" />
    </box>
  </view>
);
