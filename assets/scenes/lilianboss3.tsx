/** Who waits in a fight, in their places. */

import { PaleText, Ribbon, Window } from '#pieces';

/** A place, and where in it the feet are. */
const SIZE = { width: 128, height: 134 };
const FEET = { x: 64, y: 98 };

/**
 * The front is on the left, towards whoever comes; a lane goes back from each of the first three
 * places.
 */
const feet = Array.from({ length: 9 }, (_, place) => ({
  x: 173 + Math.floor(place / 3) * 172 + [0, -62, 62][place % 3]!,
  y: [280, 156, 404][place % 3]!,
}));

const Place = ({ place }: { place: number }) => (
  <box
    runtime="render.battle.runtime.StandingFoe"
    name={`${place}`}
    x={feet[place]!.x - FEET.x}
    y={feet[place]!.y - FEET.y}
    {...SIZE}
    mouseEnabled
  >
    <image
      skin="ui/yingxiongbuzhen1/stone.png"
      y={FEET.y - 30}
      width={SIZE.width}
      height={60}
      alpha={0.85}
    />
    <box name="model" {...FEET} scaleX={0.72} scaleY={0.72} />
    <PaleText name="level" y={FEET.y + 14} width={SIZE.width} align="center" fontSize={22} />
  </box>
);

export default (
  <view width={690} height={490} centerX={0} centerY={0}>
    <Window width={690} height={490} cross>
      <panel x={14} y={14} width={662} height={462} mouseEnabled={false}>
        <image var="imgGround" x={-44} y={-480} />
      </panel>
      <Ribbon var="labname" isRed y={4} />
      <box var="ListBox" runtime="render.runtime.runtime.Places" width={690} height={490}>
        {/* Those behind first. */}
        {[1, 4, 7, 0, 3, 6, 2, 5, 8].map((place) => (
          <Place place={place} />
        ))}
      </box>
    </Window>
  </view>
);
