/** What the pages of a lord have in common. */

import type { Elements } from '#scene/elements';
import { BrushText, PaleText } from './texts';

/** His name from top to bottom, and below it what he does: `labname` and `labGradeName`. */
export const LordName = (props: Elements['box']) => (
  <box width={100} height={292} mouseEnabled={false} {...props}>
    <image skin="ui/baseImg/dark.png" width={92} height={292} alpha={0.45} />
    <BrushText
      var="labname"
      x={8}
      y={4}
      width={78}
      height={168}
      wordWrap
      align="center"
      fontSize={72}
      color="#ffe59e"
      stroke={8}
      strokeColor="#3a1a30"
    />
    <PaleText
      var="labGradeName"
      x={32}
      y={178}
      width={28}
      height={112}
      wordWrap
      align="center"
      fontSize={24}
    />
  </box>
);

/** The four who can be chosen, each a medal; their dots are `imgTip0` to `imgTip3`. */
export const lordSigns = ['stag', 'feather', 'scales', 'lion'] as const;
