/** Which equipment is sold by itself. */

import { GoldButton, JadeButton, Row, Text, Tick, Window } from '#pieces';

/**
 * The block of rows is 592 wide at 24, which leaves the same margin on both sides; its width does
 * not follow from this one.
 */
const WIDTH = 640;

/** Of each quality the stars that can be chosen. */
const QUALITIES = [
  { name: '绿色', color: '#6a9523', most: 2 },
  { name: '蓝色', color: '#0d88d7', most: 2 },
  { name: '紫色', color: '#862bd2', most: 3 },
  { name: '橙色', color: '#d0620b', most: 4 },
];

/**
 * Each quality gets four ticks, and those above `most` are hidden instead of left out, so all rows
 * have the same children in the same order and a star keeps its position: green shows 1 and 2,
 * while 3 and 4 are there unseen. Ticks stand 122 apart, the last from 466 to 582. Rows stand 106
 * apart, the last ending at 412 of 420. A fifth quality would need a higher box. Both buttons have
 * their middle at 612 in spite of their different heights.
 */
export default (
  <view width={WIDTH} height={690} centerX={0} centerY={0}>
    <Window width={WIDTH} title="自动出售" cross>
      <Text
        text="每隔5分钟，选中的未强化装备会自动出售"
        y={82}
        width={WIDTH}
        align="center"
        fontSize={22}
        color="#7a5140"
      />
      <box var="checkBoxList" x={24} y={126} width={592} height={420} mouseThrough>
        <box width={592} height={420} mouseThrough>
          {QUALITIES.map(({ name, color, most }, row) => (
            <box y={row * 106} width={592} height={94} mouseThrough>
              <box width={592} height={94}>
                <Row width={592} height={94} />
                <Text
                  text={name}
                  x={20}
                  height={94}
                  valign="middle"
                  fontSize={26}
                  bold
                  color={color}
                />
              </box>
              {[1, 2, 3, 4].map((star) => (
                <Tick
                  label={`${star}星`}
                  x={100 + (star - 1) * 122}
                  y={11}
                  width={116}
                  height={72}
                  visible={star <= most}
                />
              ))}
            </box>
          ))}
        </box>
      </box>
      <JadeButton var="btnSave" label="保存设置" x={49} y={574} width={250} height={76} />
      <GoldButton var="btnSell" label="立即出售" x={315} y={571} width={290} height={82} />
    </Window>
  </view>
);
