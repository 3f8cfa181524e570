/** Which way the expedition takes: the same mountain in sun, rain and thunder. */

import { BrushText, Coin, GoldButton, PaleText, Text, Window } from '#pieces';

/** The item that the expedition's points are. */
const POINTS = 600018;
/**
 * The order is the rule: the first name goes with img0, way1.jpg, foes0 and gain0, so vars count
 * from 0 and pictures from 1.
 */
const ways = ['晴路', '雨路', '雷路'];

/**
 * Ways are 217 apart, 200 wide with a gap of 17, and fill the box: 2 * 217 + 200 = 634. The locks
 * count from 1, so hard2 lies at (2 - 1) * 217 = 217, over img1; the first way has none. They come
 * last to cover the pictures but take no touches, so a touch on a locked way still reaches its
 * box. The mark of choice lies under the picture and stands out by 10 around the box.
 */
export default (
  <view width={690} height={600} centerX={0} centerY={0}>
    <Window width={690} height={600} title="选择难度" cross>
      <box var="boxLev" x={28} y={80} width={634} height={290} mouseThrough>
        {ways.map((name, at) => (
          <box var={`img${at}`} x={at * 217} width={200} height={290} mouseEnabled>
            <image
              name="imgsel"
              skin="ui/baseImg/chosen.png"
              x={-10}
              y={-10}
              width={220}
              height={310}
            />
            <image skin={`ui/yuanzheng/way${at + 1}.jpg`} />
            <BrushText text={name} y={222} width={200} align="center" fontSize={44} />
          </box>
        ))}
        {ways.map((_, at) => (
          <box x={at * 217} y={304} width={200} height={76}>
            <Text var={`foes${at}`} width={200} align="center" bold />
            <Coin itemID={POINTS} x={40} y={34} width={40} height={40} />
            <Text var={`gain${at}`} x={86} y={38} />
          </box>
        ))}
        {[2, 3].map((way) => (
          <box var={`hard${way}`} x={(way - 1) * 217} width={200} height={290} mouseEnabled={false}>
            <image
              skin="ui/baseImg/zhezhao1.png"
              alpha={0.5}
              x={4}
              y={4}
              width={192}
              height={282}
            />
            <image skin="ui/baseImg/img_suo.png" x={68} y={76} width={64} height={74} />
            <PaleText var={`lev${way}`} y={164} width={200} align="center" fontSize={22} />
          </box>
        ))}
      </box>
      <GoldButton var="btnConfirm" label="出发" x={145} bottom={28} width={400} height={86} />
    </Window>
  </view>
);
