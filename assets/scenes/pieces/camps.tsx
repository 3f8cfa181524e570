/** The camp bonus. */

import type { Elements } from '#scene/elements';
import { CampFlower } from './heroes';
import { PaleText } from './texts';

/**
 * A step: the petals that it asks for, what it gives, and how often the team has it. Data: a
 * `CampStep`.
 */
export const CampStep = (props: Elements['box']) => (
  <box runtime="render.card.formation.FmtCell" width={710} height={99} {...props}>
    <image skin="ui/yingxiongbuzhen1/step.png" width={710} height={99} />
    <image name="on" skin="ui/yingxiongbuzhen1/stepOn.png" width={710} height={99} />
    <CampFlower name="boxFmtIcon" x={16} y={8} size={84} />
    <html name="labDesc" x={116} y={18} width={470} />
    <PaleText name="labcount" right={22} y={34} width={110} align="right" fontSize={26} />
  </box>
);
