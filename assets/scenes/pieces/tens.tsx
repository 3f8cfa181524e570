/** Ten heroes who came together, shown by the best of them. */

import type { Elements } from '#scene/elements';
import type { Child } from '#scene/jsx-runtime';
import { HeroCard } from './heroes';
import { PaleText } from './texts';

const CARD = { width: 162, height: 214 };

/**
 * A card of the best, `width` wide; an unlit lantern when nobody came yet. Children are its
 * buttons.
 */
export const Ten = ({
  width = 218,
  children,
  ...props
}: Elements['box'] & { width?: number; children?: Child }) => {
  const scale = width / CARD.width;
  const height = CARD.height * scale;
  return (
    <box
      runtime="render.summon.runtime.ThousandSummonBox"
      width={width}
      height={height + 84}
      {...props}
    >
      <box name="empty" width={width} height={height}>
        <image skin="ui/timedSummons/unlit.png" width={width} height={height} />
        <PaleText
          text="还空着"
          y={height * 0.68}
          width={width}
          align="center"
          fontSize={24}
          color="#b8b0d4"
        />
      </box>
      <HeroCard name="card" runtime="render.card.rt.CardGridBig" scaleX={scale} scaleY={scale} />
      <box name="count" x={width / 2 - 54} y={-16} width={108} height={36}>
        <image skin="ui/baseImg/time.png" width={108} height={36} />
        <PaleText
          name="heroes"
          width={108}
          height={34}
          align="center"
          valign="middle"
          fontSize={22}
          bold
        />
      </box>
      {children}
    </box>
  );
};
