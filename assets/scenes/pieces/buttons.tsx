/** The game's buttons: gold for what a player most likely wants, jade for the other. */

import { GOLD, JADE } from '#customUI/buttonLooks';
import type { Elements } from '#scene/elements';

type ButtonProps = Elements['scaleButton'];

const LABEL = { labelSize: 28, labelBold: true, labelPadding: '0,10,6,10' } as const;

export const GoldButton = (props: ButtonProps) => <scaleButton {...GOLD} {...LABEL} {...props} />;

/** With which one enters the game, as wide as its picture. */
export const EnterButton = (props: ButtonProps) => (
  <GoldButton
    skin="ui/baseUI/btn_wide.png"
    labelSize={34}
    labelPadding="0,0,8,0"
    centerX={0}
    {...props}
  />
);

/** The only one of its window, at its foot. */
export const SoleButton = (props: ButtonProps) => (
  <GoldButton centerX={0} bottom={30} width={400} height={86} {...props} />
);

export const JadeButton = (props: ButtonProps) => <scaleButton {...JADE} {...LABEL} {...props} />;

export const CloseButton = (props: ButtonProps) => (
  <scaleButton var="btnClose" skin="ui/baseImg/btn_close.png" {...props} />
);

/** Leads to more of what stands beside it. */
export const PlusButton = (props: ButtonProps) => (
  <scaleButton width={72} height={72} {...props}>
    <image skin="ui/baseImg/btn_add.png" x={14} y={14} width={44} height={44} />
  </scaleButton>
);

/** A box to tick with its text beside it. */
export const Tick = (props: Elements['checkBox']) => (
  <checkBox skin="ui/baseImg/checkbox.png" labelSize={22} labelColors="#5c3b38" {...props} />
);
