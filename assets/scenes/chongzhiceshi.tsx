/** Pays with the money of the test service. */

import { Answers, Divider, RichText, Text, Well, Window } from '#pieces';

/** What is paid, how much, and what is left. */
const Line = ({ name, text, y }: Record<'name' | 'text', string> & { y: number }) => (
  <box x={50} y={y} width={500} height={64}>
    <Well width={500} height={64} />
    <Text text={text} x={22} height={62} valign="middle" />
    <Text var={name} right={22} height={62} valign="middle" bold />
  </box>
);

export default (
  <view width={600} height={560} centerX={0} centerY={0}>
    <Window width={600} height={560} title="测试充值" />
    <Line name="labGoods" text="商品" y={104} />
    <Line name="labPrice" text="价格" y={180} />
    <Line name="labBalance" text="余额" y={256} />
    <Divider x={100} y={340} />
    <RichText var="labDesc" x={50} y={364} width={500} align="center" fontSize={22} wordWrap />
    <Answers />
  </view>
);
