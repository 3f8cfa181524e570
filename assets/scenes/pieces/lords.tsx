/** What the pages of a lord have in common. */

import type { Elements } from '#scene/elements';
import { BrushText, PaleText, Text } from './texts';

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

/**
 * Another player's lord with the skills that it casts, in a window 690 wide; filled by `LordRow`.
 */
export const LordSkills = ({ y }: { y: number }) => (
  <>
    <box var="lordEquip" x={34} y={y} width={622} height={130}>
      <image name="ctn" x={8} y={16} width={96} height={96} />
      <list name="listSkill" x={150} y={20} width={460} height={92} repeatY={1} spaceX={16}>
        <box width={92} height={92}>
          <image name="imgIcon" width={92} height={92} />
          <image name="lock" skin="ui/baseImg/img_suo.png" x={24} y={24} />
          <image name="sel" skin="ui/baseImg/chosen.png" width={92} height={92} />
        </box>
      </list>
    </box>
    <Text
      var="lablordtip"
      y={y}
      width={690}
      height={130}
      align="center"
      valign="middle"
      fontSize={25}
      color="#7a5140"
    />
  </>
);

/** The four who can be chosen, each a medal; their dots are `imgTip0` to `imgTip3`. */
export const lordSigns = ['stag', 'feather', 'scales', 'lion'] as const;
