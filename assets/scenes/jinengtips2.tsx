/** A task on the way beyond ten stars: what it brings, what it teaches and what it takes. */

import { NamePlate, PaleText, RichText, TIP_WIDTH, TipSheet } from '#pieces';

/**
 * Width left between margins of 36 on both sides. The parts below start at x 36 for this reason,
 * so the two numbers belong together.
 */
const INNER = TIP_WIDTH - 72;

/**
 * One cell of listBuff. Its parts have names and not vars, because the cell is repeated and a var
 * stands for a single node. The description takes what the icon's 108 leave of the width.
 */
const Skill = () => (
  <box width={INNER} height={108}>
    <image name="icon" y={6} width={88} height={88} />
    <PaleText name="name" x={108} y={8} fontSize={24} bold color="#ffe59e" />
    <html
      name="desc"
      x={108}
      y={46}
      width={INNER - 108}
      fontSize={22}
      color="#fff5e3"
      leading={6}
    />
  </box>
);

/**
 * The boxes are stacked with gaps of 10, and their vars let the code behind leave one out and move
 * the rest up. listAttrs is one row high, but its box has room for two: 2 * 34 + 6 = 74 of 80.
 * listBuff shows two skills, 2 * 108 = 216. The last box ends at 560 while the view says 400, so
 * the view's height can't be taken for that of the contents.
 */
export default (
  <view width={TIP_WIDTH} height={400}>
    <TipSheet skin="ui/baseImg/dark.png" />
    <box var="boxItem" width={TIP_WIDTH} height={150}>
      <image var="imgCtn" skin="ui/hero/lamp.png" x={44} y={20} width={100} height={114} />
      <NamePlate var="labName" x={172} y={28} />
      <PaleText var="labStep" x={176} y={96} />
    </box>
    <box var="boxDesc" y={160} width={TIP_WIDTH} height={80}>
      <list var="listAttrs" x={36} width={INNER} height={34} repeatX={2} spaceX={8} spaceY={6}>
        <box width={280} height={34}>
          <PaleText name="name" height={34} valign="middle" />
          <PaleText name="value" x={140} height={34} valign="middle" color="#ffe59e" />
        </box>
      </list>
    </box>
    <box var="boxBuff" y={250} width={TIP_WIDTH} height={240}>
      <image skin="ui/baseImg/divider.png" x={36} y={4} width={INNER} height={12} />
      <list var="listBuff" x={36} y={26} width={INNER} height={216} repeatX={1}>
        <Skill />
      </list>
    </box>
    <box var="boxCondi" y={500} width={TIP_WIDTH} height={60}>
      <image skin="ui/baseImg/divider.png" x={36} y={4} width={INNER} height={12} />
      <RichText var="htmlCondi" x={36} y={26} width={INNER} color="#fff5e3" />
    </box>
  </view>
);
