/** What precedes a fight: who stands where, and what is at stake. */

import type { Elements } from '#scene/elements';
import type { Child } from '#scene/jsx-runtime';
import { GoldButton, JadeButton } from './buttons';
import { Heading, Window } from './frames';
import { HeroHead, WoundedHead } from './heroes';
import { Thing } from './items';
import { Text } from './texts';

type BoxProps = Elements['box'];

const SIDE = 92;
const STEP = 99;

interface SeatsProps extends BoxProps {
  /** The other side, whose front is on the left. */
  isFoe?: boolean;
  /** With what is left of their lives. */
  wounds?: boolean | undefined;
}

/**
 * A line-up seen from outside, 290 x 290; data: nine heroes or nulls, by their places. Its front is
 * towards the foe.
 */
export const NineSeats = ({ isFoe, wounds, ...props }: SeatsProps) => (
  <box runtime="render.runtime.runtime.Places" width={290} height={290} {...props}>
    {Array.from({ length: 9 }, (_, place) => {
      const row = Math.floor(place / 3);
      const Head = wounds ? WoundedHead : HeroHead;
      const at = { x: (isFoe ? row : 2 - row) * STEP, y: (place % 3) * STEP };
      return (
        <>
          <image skin="ui/baseImg/seat.png" {...at} width={SIDE} height={SIDE} />
          <Head name={`${place}`} size={SIDE} {...at} />
        </>
      );
    })}
  </box>
);

const sides = [
  { name: 'labName1', power: 'labCP1', seats: 'boxLeft' },
  { name: 'labName2', power: 'labCP2', seats: 'boxRight' },
];

interface BeforeFightProps {
  title?: string;
  /** Higher, where there is more to say or to choose between the rewards and the buttons. */
  height?: number;
  wounds?: boolean;
  /** In place of the buttons 布阵 and 挑战, where there are more. */
  buttons?: Child;
  children?: Child;
}

/**
 * The window before a fight, 690 x 700: both line-ups, the rewards, 布阵 and 挑战. A son of
 * `FightWindow` fills it.
 */
export const BeforeFight = ({
  title,
  height = 700,
  wounds,
  buttons,
  children,
}: BeforeFightProps) => (
  <Window width={690} height={height} title={title} titleVar="labTitle" cross>
    {sides.map(({ name, power, seats }, at) => (
      <box x={40 + at * 320} y={82} width={290} height={370}>
        <Text var={name} width={290} align="center" fontSize={27} bold />
        <Text var={power} y={36} width={290} align="center" fontSize={25} color="#8f4404" bold />
        <NineSeats var={seats} isFoe={at === 1} wounds={wounds} y={76} />
      </box>
    ))}
    <Heading textVar="labRewards" text="奖励" x={36} y={460} width={618} />
    <list var="listRwds" centerX={0} y={500} height={84} repeatY={1} spaceX={16}>
      <Thing />
    </list>
    {children}
    {buttons ?? (
      <>
        <JadeButton var="btnFormat" label="布阵" x={65} bottom={26} width={250} height={76} />
        <GoldButton var="btnChlg" label="挑战" x={335} bottom={24} width={290} height={82} />
      </>
    )}
  </Window>
);
