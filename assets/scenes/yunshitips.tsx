/** A single fate: what it gives, what it tells, and what can be done with it where it is. */

import {
  BrushText,
  GoldButton,
  GoldText,
  JadeButton,
  PaleText,
  RichText,
  Row,
  Text,
  Window,
} from '#pieces';

/**
 * Shows one fate in two columns: a silk strip on the left with its picture, level and power, and
 * on the right its name, attributes, skill and story. Under the words lie five sets of buttons in
 * the same place, one for each situation the window can be opened in. Whoever opens it fills the
 * texts and chooses the set.
 */
const WIDTH = 690;
/**
 * The space for the story depends on this: the button box begins at 612 - 28 - 176 = 408, and the
 * story at 310, which leaves 98. Sets without an upper row of buttons leave another 90 free.
 */
const HEIGHT = 612;
/** Where the words begin, and how much room they have. */
const LEFT = 250;
/**
 * Ends 28 before the window's right edge: 250 + 412 = 662 of 690.
 */
const INNER = 412;
/**
 * Two of these fill a row with a gap between them: 412 - 2 * 200 = 12.
 */
const HALF = { width: 200, height: 76 };

/**
 * The five button sets cover each other completely, so just one may be visible at a time. In the
 * second, the upper row is split as 140 + 12 + 260 = 412, the full inner width.
 */
export default (
  <view width={WIDTH} height={HEIGHT} centerX={0} centerY={0}>
    <Window width={WIDTH} cross>
      <image var="imgQuality" skin="ui/fate/silk.png" x={12} top={12} bottom={12} width={214} />
      <image skin="ui/fate/light.png" x={10} y={34} width={218} height={218} />
      <image var="imgIcon" x={44} y={68} width={150} height={150} />
      <GoldText var="labLev" x={12} y={240} width={214} align="center" fontSize={32} />
      <PaleText var="labMaster" x={12} y={286} width={214} align="center" fontSize={24} />
      <GoldText var="labCP" x={12} bottom={50} width={214} align="center" fontSize={27} />
      <BrushText var="labName" x={LEFT} y={26} fontSize={50} color="#8a1f2c" stroke={0} />
      <Text var="labType" right={64} y={48} fontSize={24} color="#7a5140" />
      <list var="listAttr1" x={LEFT} y={106} width={INNER} height={92} repeatX={1}>
        <box width={INNER} height={46}>
          <Text name="name" fontSize={28} color="#7a5140" />
          <Text name="value" x={120} fontSize={30} bold color="#4e2a26" />
        </box>
      </list>
      <box var="boxSkill" x={LEFT} y={204} width={INNER} height={92}>
        <Row width={INNER} height={92} />
        <RichText var="htmlSkill" x={18} y={16} width={INNER - 36} fontSize={24} />
      </box>
      <RichText var="htmlDesc" x={LEFT} y={310} width={INNER} fontSize={24} color="#7a5140" />
      <box var="boxBtn" x={LEFT} bottom={28} width={INNER} height={176} mouseThrough>
        <box var="btn1" width={INNER} height={176} mouseThrough>
          <JadeButton var="btnDevour" label="吞噬" y={90} {...HALF} />
          <GoldButton var="btnTakeOn" label="佩戴" x={INNER - HALF.width} y={90} {...HALF} />
        </box>
        <box var="btn2" width={INNER} height={176} mouseThrough>
          <JadeButton var="btnTakeOff" label="卸下" width={140} height={76} />
          <JadeButton var="btnChange" label="替换" x={152} width={INNER - 152} height={76} />
          <GoldButton var="btnDevour2" label="吞噬" y={90} width={INNER} height={86} />
        </box>
        <box var="btn3" width={INNER} height={176} mouseThrough>
          <GoldButton var="btnGet" label="收取" y={90} width={INNER} height={86} />
        </box>
        <box var="btn4" width={INNER} height={176} mouseThrough>
          <GoldButton var="btnUse" label="使用" y={90} width={INNER} height={86} />
        </box>
        <box var="btn5" width={INNER} height={176} mouseThrough>
          <GoldButton var="btnDevour3" label="吞噬" y={90} width={INNER} height={86} />
        </box>
      </box>
    </Window>
  </view>
);
