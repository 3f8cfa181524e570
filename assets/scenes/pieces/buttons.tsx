/** The game's buttons: gold for what a player most likely wants, jade for the other. */

import type { Elements } from '#scene/elements';

type ButtonProps = Elements['scaleButton'];

const LABEL = { labelSize: 28, labelBold: true, labelPadding: '0,10,6,10' } as const;

export const GoldButton = (props: ButtonProps) => (
  <scaleButton skin="ui/baseImg/sbtn_yellow.png" labelColors="#5c3b38" {...LABEL} {...props} />
);

/** The only one of its window, at its foot. */
export const SoleButton = (props: ButtonProps) => (
  <GoldButton centerX={0} bottom={30} width={400} height={86} {...props} />
);

export const JadeButton = (props: ButtonProps) => (
  <scaleButton
    skin="ui/baseImg/sbtn_blue.png"
    labelColors="#fff5e3"
    labelStroke={4}
    labelStrokeColor="#1d4d55"
    {...LABEL}
    {...props}
  />
);

export const CloseButton = (props: ButtonProps) => (
  <scaleButton var="btnClose" skin="ui/baseImg/btn_close.png" {...props} />
);

/** A box to tick with its text beside it. */
export const Tick = (props: Elements['checkBox']) => (
  <checkBox skin="ui/baseImg/checkbox.png" labelSize={22} labelColors="#5c3b38" {...props} />
);
