/** The player chooses another name. */

import { Field, GoldButton, JadeButton, Text, Window } from '#pieces';

/**
 * Asks for a new name in a small window with two buttons. The field accepts Latin letters, digits
 * and the characters from 一 to 龥. The note on the free change and the price lie at the same
 * height, so just one of them should show.
 */
const WIDTH = 560;

export default (
  <view width={WIDTH} height={400} centerX={0} centerY={0}>
    <Window width={WIDTH} height={400} title="改名" />
    <Field
      var="textName"
      x={60}
      y={92}
      width={440}
      prompt="五个汉字或十个字母"
      bold
      restrict="a-zA-Z0-9一-龥"
    />
    <Text
      var="labFirst"
      text="第一次改名免费"
      y={190}
      width={WIDTH}
      align="center"
      fontSize={25}
      color="#1c6b40"
    />
    <box var="boxCost1" y={182} width={200} height={48} centerX={0} mouseThrough>
      <image name="icon" width={44} height={44} />
      <html name="html" x={50} y={8} fontSize={26} wordWrap={false} />
    </box>
    <hBox centerX={0} bottom={44} space={40}>
      <JadeButton var="btnCancel" label="取消" />
      <GoldButton var="btnDone" label="确定" />
    </hBox>
  </view>
);
