/** The pages of the towers: floors above each other, of which one stands open. */

import type { Child } from '#scene/jsx-runtime';
import { tagFor } from '#scene/tagFor';
import { BAR, BEYOND } from './bars';
import { GoldButton, JadeButton } from './buttons';
import { fullScreen } from './dialogs';
import { Medal } from './medals';
import { Backdrop, Low, Page } from './screens';
import type { Sign } from './signs';
import { PaleText } from './texts';

/**
 * One cell of the tower's list. The front picture has exactly this size, while the room lies
 * inside it: 34 + 682 = 716 leaves the same 34 at the right, and 44 + 258 = 302 is where the line
 * with number and power begins.
 */
const FLOOR = { width: 750, height: 366 };
/**
 * Room, veil and both doors are spread from this one place, so a change here moves them together;
 * the foes, the fog and the lock have their own numbers and must be moved by hand.
 */
const ROOM = { x: 34, y: 44, width: 682, height: 258 };
/**
 * One leaf of the door: 341.
 */
const HALF = ROOM.width / 2;
/**
 * Fight, sweep and off lie on the same spot. Whichever of them are visible cover each other, the
 * later one on top.
 */
const button = { x: 553, y: 303, width: 176, height: 58, labelSize: 28 };

/**
 * Its parts carry a `name` instead of a `var`, because the list repeats the floor and a field of
 * the view could hold just one of the copies.
 */
const TowerFloor = tagFor('render.runtime.towers.TowerFloor', 'box');

/** A monster at his feet, with his camp, level and job below. */
const Foe = ({ at }: { at: number }) => (
  <box name={`foe${at}`} x={139 + at * 118} y={259} mouseEnabled={false}>
    <box name="figure" />
    <image skin="ui/baseImg/dark.png" x={-56} y={6} width={112} height={32} />
    <image name="camp" x={-53} y={8} width={28} height={28} />
    <PaleText
      name="level"
      x={-26}
      y={8}
      width={52}
      height={28}
      align="center"
      valign="middle"
      fontSize={22}
      bold
    />
    <image name="job" x={26} y={8} width={28} height={28} />
  </box>
);

/**
 * Later parts cover earlier ones: foes stand before the room, then come veil, doors and fog, and
 * the front picture frames them all. It lets the mouse through, or it would keep clicks from the
 * lock beneath it. Both leaves use one picture: the left one spans 34 to 375, the right one starts
 * at 716 and is mirrored by `scaleX={-1}`, so it reaches back to 375. `width={HALF}` must follow
 * the spread of `ROOM`, which would otherwise set 682 again.
 */
const Floor = ({ tower, isMarked }: Pick<TowerProps, 'tower' | 'isMarked'>) => (
  <TowerFloor {...FLOOR}>
    <image skin={`ui/towers/room${tower}.jpg`} {...ROOM} />
    {[0, 1, 2, 3, 4].map((at) => (
      <Foe at={at} />
    ))}
    <image name="veil" skin="ui/towers/veil.png" {...ROOM} />
    <image name="left" skin={`ui/towers/door${tower}.png`} {...ROOM} width={HALF} />
    <image
      name="right"
      skin={`ui/towers/door${tower}.png`}
      {...ROOM}
      x={ROOM.x + ROOM.width}
      width={HALF}
      scaleX={-1}
    />
    <image name="fog" skin="ui/towers/fog.png" x={175} y={44} width={400} height={258} />
    <scaleButton name="lock" x={300} y={100} width={150} height={150}>
      <image skin="ui/baseImg/medal_ink.png" width={150} height={150} alpha={0.7} />
      <image skin="ui/baseImg/img_suo.png" x={43} y={38} width={64} height={74} />
    </scaleButton>
    <image skin={`ui/towers/front${tower}.png`} {...FLOOR} mouseEnabled={false} />
    <PaleText
      name="number"
      x={26}
      y={302}
      height={62}
      valign="middle"
      fontSize={31}
      color="#ffe59e"
      bold
    />
    <PaleText name="power" x={196} y={302} height={62} valign="middle" fontSize={26} />
    {isMarked ? (
      <scaleButton name="marks" x={392} y={298} width={124} height={68}>
        <image name="mark0" x={4} y={10} width={48} height={48} />
        <image name="mark1" x={66} y={10} width={48} height={48} />
      </scaleButton>
    ) : (
      <scaleButton name="info" x={484} y={296} width={72} height={72}>
        <image skin="ui/baseImg/medal_jade.png" x={14} y={14} width={44} height={44} />
        <image skin="ui/signs/search.png" tint="#fff3d6" x={25} y={25} width={22} height={22} />
      </scaleButton>
    )}
    <JadeButton name="fight" {...button} />
    <GoldButton name="sweep" {...button} />
    <JadeButton name="off" disabled {...button} />
    <box name="free" x={672} y={284} width={66} height={34} mouseEnabled={false}>
      <image skin="ui/towers/free.png" width={66} height={34} />
      <PaleText
        text="免费"
        width={66}
        height={34}
        align="center"
        valign="middle"
        fontSize={22}
        bold
      />
    </box>
  </TowerFloor>
);

/**
 * Handed on to `Medal` as a whole, so a field added here arrives there as a prop.
 */
export interface TowerTool {
  var: string;
  sign: Sign;
  text: string;
  dot?: string;
}

/**
 * `tower` becomes part of picture names: 2 needs `sky2.jpg`, `room2.jpg`, `door2.png` and
 * `front2.png`.
 */
interface TowerProps {
  /** Which of the three it is. */
  tower: number;
  /** In place of its magnifier a floor has two signs of what makes it harder. */
  isMarked?: boolean;
  /** Round signs at the foot. */
  tools: readonly TowerTool[];
  /** What stands at the left end of the foot. */
  children?: Child;
}

/** The middle of the last sign, and from one to the next. */
const LAST = 678;
/**
 * Signs are counted from the right: with three tools their middles are 486, 582 and 678, and a
 * further one is added at the left, nearer to `children`.
 */
const STEP = 96;

/**
 * The foot comes after the list and so lies over floors that scroll beneath it; its bar takes the
 * mouse, which keeps clicks there from reaching them. 1082 stands both in the list's `bottom` and
 * in the foot's `y`, and the two must change together.
 */
export const Tower = ({ tower, isMarked, tools, children }: TowerProps) => (
  <Page
    bar={false}
    scene={
      <box left={0} right={0} top={0} bottom={0}>
        <Backdrop skin={`ui/towers/sky${tower}.jpg`} />
      </box>
    }
  >
    <list
      var="listTower"
      y={-48}
      top={-48}
      bottom={fullScreen.height - 1082}
      width={750}
      repeatX={1}
      vScrollBarSkin=""
    >
      <Floor tower={tower} isMarked={isMarked} />
    </list>
    <Low>
      <box y={1082} width={750} height={136}>
        <image
          skin="ui/baseImg/bar_bottom.png"
          left={BEYOND}
          right={BEYOND}
          height={136 + BAR}
          mouseEnabled
        />
        {children}
        {tools.map(({ text, ...tool }, at) => (
          <Medal
            {...tool}
            text={text}
            isOnInk
            x={LAST - 48 - (tools.length - 1 - at) * STEP}
            y={18}
          />
        ))}
      </box>
    </Low>
  </Page>
);
