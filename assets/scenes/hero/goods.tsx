/** What the development of heroes costs and brings. */

import { Coin, Dot, PaleText, Stars, Text } from '#pieces';
import type { Elements } from '#scene/elements';

/**
 * An item or resource with how many the player has and needs; `src/render/card/hero/goods.ts` makes
 * the data.
 */
export const GoodsCell = () => (
  <box width={116} height={112}>
    <image skin="ui/baseImg/slot.png" x={18} width={80} height={80} />
    <Coin name="imgIcon" x={26} y={8} width={64} height={64} />
    <Text name="labCnt" y={84} width={116} align="center" fontSize={22} bold />
  </box>
);

/** The faces of those selected for one place, if there are several; `CardStarBox` arranges them. */
export const Faces = () => (
  <>
    {[0, 1, 2, 3].map((at) => (
      <image name={`face${at}`} width={47} height={47} visible={false} />
    ))}
  </>
);

/** Heroes who are to be given up, or an item, with how many there are. */
export const MaterialCell = () => (
  <box runtime="render.runtime.runtime.CardStarBox" width={108} height={162}>
    <image name="ctn" skin="ui/heroList/tujianlvse.png" width={108} height={108} />
    <image name="icon" x={7} y={7} width={94} height={94} />
    <Faces />
    <image name="camp" x={6} y={6} width={30} height={30} />
    <image name="add" skin="ui/baseImg/btn_add.png" x={32} y={28} width={44} height={44} />
    <Stars name="star" centerX={0} y={82} />
    <Dot name="imgTip" x={86} y={-6} />
    <image skin="ui/baseImg/pill.png" x={16} y={110} width={76} height={28} />
    <PaleText name="labCnt" y={111} width={108} align="center" fontSize={22} bold />
    <Text name="labName" y={138} width={108} align="center" fontSize={22} />
  </box>
);

/** Leads to more about a page, at its right edge. */
export const More = ({ var: name, text, ...props }: Elements['box'] & { text: string }) => (
  <scaleButton var={name} width={160} height={72} {...props}>
    <Text text={text} x={20} height={70} valign="middle" fontSize={22} color="#7a4c17" bold />
    <image skin="ui/baseImg/arrow.png" x={122} y={23} width={26} height={26} />
  </scaleButton>
);
