/** Fates, as bags and windows show them. */

import type { Elements } from '#scene/elements';
import { PaleText, Text } from './texts';

type BoxProps = Elements['box'];

interface FateCellProps extends BoxProps {
  size?: number;
  /** With its name below, and its level below that. */
  named?: boolean;
  /** On pictures the words are pale. */
  isOnInk?: boolean;
}

/** Data: what `cellOf` in `render/fate/entry.ts` makes of a fate. */
export const FateCell = ({ size = 108, named, isOnInk, children, ...props }: FateCellProps) => {
  const Word = isOnInk ? PaleText : Text;
  const inset = size * 0.08;
  return (
    <box width={size} height={named ? size + 60 : size} mouseEnabled {...props}>
      <image name="frame" skin="ui/baseImg/icon1.png" width={size} height={size} />
      <image name="icon" x={inset} y={inset} width={size - 2 * inset} height={size - 2 * inset} />
      {!!named && (
        <>
          <Word name="name" x={-12} y={size + 2} width={size + 24} align="center" bold />
          <Word name="level" x={-12} y={size + 30} width={size + 24} align="center" fontSize={22} />
        </>
      )}
      {children}
    </box>
  );
};

/** A ring and a tick on one that is chosen: `chosen` tells whether. */
export const ChosenMark = ({ size = 108 }: { size?: number }) => (
  <box name="chosen" width={size} height={size} mouseEnabled={false} visible={false}>
    <image skin="ui/baseImg/chosen.png" width={size} height={size} />
    <image skin="ui/baseImg/had.png" x={size - 36} y={2} width={34} height={34} />
  </box>
);
