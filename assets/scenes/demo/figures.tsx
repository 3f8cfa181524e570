/** Heroes and monsters with all their motions. */

import { Text } from '#pieces';

/**
 * A motion's place here is also its tab's number, so a new one is best put at the end. Five go in
 * a row: cast1, at 5, opens the second row, and cast2, at 6, stands at x 137, y 70.
 */
const MOTIONS = ['idle', 'run', 'attack', 'beaten', 'die', 'cast1', 'cast2', 'cast3', 'cast4'];

/**
 * Both figures stand on one ground line, y 540, and the background is pulled up by 560 so that its
 * lower part lies behind them. The list itself shows and hides the child called selectBox as cells
 * are chosen, so that name must stay.
 */
export default (
  <view width={750} height={1110}>
    <box var="boxStage" x={35} width={680} height={620}>
      <image skin="ui/bgs/yxbg1.jpg" y={-560} width={750} />
      <box var="boxLeft" x={190} y={540} />
      <box var="boxRight" x={490} y={540} />
    </box>
    <list var="listFigure" x={35} y={636} width={680} height={110} repeatY={1} spaceX={8}>
      <box width={110} height={110}>
        <image name="frame" skin="ui/baseImg/icon4.png" width={110} height={110} />
        <image name="head" x={8} y={8} width={94} height={94} />
        <image name="selectBox" skin="ui/baseImg/chosen.png" width={110} height={110} />
      </box>
    </list>
    <tab var="tabMotion" x={35} y={764}>
      {MOTIONS.map((label, at) => (
        <button
          name={`item${at}`}
          x={(at % 5) * 137}
          y={Math.floor(at / 5) * 70}
          width={130}
          height={60}
          skin="ui/baseImg/btn_jade.png"
          label={label}
          labelSize={22}
          labelColors="#fff5e3,#ffffff,#ffe59e"
          labelPadding="0,0,6,0"
        />
      ))}
    </tab>
    <Text x={45} y={930} text="combatTimer.scale" fontSize={22} color="#a07c48" bold />
    <hSlider
      var="sliderSpeed"
      x={45}
      y={962}
      width={560}
      height={50}
      skin="ui/baseImg/bar.png"
      knobSkin="ui/baseImg/knob.png"
      max={30}
      value={10}
    />
    <Text var="labSpeed" x={630} y={970} fontSize={28} bold />
  </view>
);
