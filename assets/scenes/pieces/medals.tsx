/** Round signs with their words: ink in a gold ring on pictures, jade on paper. */

import type { Elements } from '#scene/elements';
import type { Child } from '#scene/jsx-runtime';
import { tagFor } from '#scene/tagFor';
import { Dot } from './entries';
import { pictureOf, type Signed } from './signs';
import { PaleText, Text } from './texts';

const FillRing = tagFor('render.runtime.runtime.FillRing', 'box');

type MedalProps = Omit<Elements['scaleButton'], 'skin'> &
  Signed & {
    text?: string;
    /** Fields of the view for the word and the dot. */
    textVar?: string;
    dot?: string;
    /** Field of the view for a ring that fills: `view.ringWish.value = 0.4`. */
    ring?: string;
    /** In jade and smaller, on paper; */
    isOnPaper?: boolean;
    /** the same in the foot of a page. */
    isOnInk?: boolean;
  };

/** Leads to something beside the page; it reacts on 96 x 110 pixels. */
export const Medal = ({
  sign,
  skin,
  text,
  textVar,
  dot,
  ring,
  isOnPaper,
  isOnInk,
  children,
  ...props
}: MedalProps) => {
  const isJade = isOnPaper || isOnInk;
  const size = isJade ? 62 : 70;
  const Word = isOnPaper ? Text : PaleText;
  const at = { x: (96 - size) / 2, y: 4 };
  return (
    <scaleButton width={96} height={isJade ? 98 : 110} {...props}>
      <image
        skin={`ui/baseImg/medal_${isJade ? 'jade' : 'ink'}.png`}
        {...at}
        width={size}
        height={size}
      />
      <image
        skin={pictureOf({ sign, skin })}
        tint="#fff3d6"
        x={at.x + size * 0.24}
        y={at.y + size * 0.24}
        width={size * 0.52}
        height={size * 0.52}
      />
      {!!ring && (
        <FillRing var={ring} x={at.x + 2} y={at.y + 1} width={size - 4} height={size - 4} />
      )}
      {children}
      <Word
        var={textVar}
        text={text}
        x={-12}
        y={size + 8}
        width={120}
        align="center"
        fontSize={23}
        bold
      />
      {!!dot && <Dot var={dot} x={at.x + size - 18} y={0} />}
    </scaleButton>
  );
};

/**
 * Moves what it lies in by so many pixels in mini-games, because the host's buttons cover the upper
 * right corner of pages without the player's strip.
 */
export const ClearOfHost = ({ x = 0, y = 0 }: { x?: number; y?: number }) => (
  <script runtime="render.runtime.runtime.ClearOfHost" _x={x} _y={y} />
);

interface MedalsProps {
  side: 'left' | 'right';
  /** Where the scene begins: 0 on a page without the player's strip. */
  top?: number;
  children: Child;
}

/** Medals below each other at an edge of the scene; they close up when one is hidden. */
export const Medals = ({ side, top = 98, children }: MedalsProps) => (
  <vBox x={side === 'left' ? 8 : 646} y={top + 27} space={14}>
    {side === 'right' && !top && <ClearOfHost y={54} />}
    {children}
  </vBox>
);
