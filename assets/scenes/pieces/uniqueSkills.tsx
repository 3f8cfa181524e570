/** What the pages and windows of unique skills have in common. */

import type { Elements } from '#scene/elements';
import { PaleText, RichText, Text } from './texts';
import { NamePlate } from './tips';

type BoxProps = Elements['box'];

const KNOTS = 6;
const KNOT_STEP = 18;

/** A cord with a knot for each level; data: what `knotsOf` makes. */
export const Knots = (props: BoxProps) => (
  <box name="knots" width={KNOT_STEP * KNOTS + 2} height={20} {...props}>
    <image skin="ui/jueXue/cord.png" />
    {Array.from({ length: KNOTS }, (_, at) => (
      <image name={`knot${at}`} x={at * KNOT_STEP} width={20} height={20} />
    ))}
  </box>
);

/** A short word at the upper left of a skill, such as that it is rare. */
export const SkillFlag = ({
  text,
  isJade,
  ...props
}: BoxProps & { text: string; isJade?: boolean }) => (
  <box x={-8} y={-8} width={60} height={36} {...props}>
    <image skin={`ui/jueXue/flag${isJade ? '_jade' : ''}.png`} />
    <PaleText text={text} width={56} height={34} align="center" valign="middle" fontSize={22} />
  </box>
);

/** The level in its seal, at the lower right of a picture. */
export const LevelSeal = ({ lab = 'lev', ...props }: BoxProps & { lab?: string }) => (
  <box name="levBg" width={48} height={48} {...props}>
    <image skin="ui/jueXue/seal.png" width={48} height={48} />
    <PaleText name={lab} width={48} height={46} align="center" valign="middle" fontSize={26} bold />
  </box>
);

/** The head of a window about one skill: its picture, name, kind and knots, and what it does. */
export const SkillHead = () => (
  <box var="boxDesc" width={690} height={190}>
    <image var="imgCtn" x={30} y={30} width={136} height={136} />
    <NamePlate var="labName" x={184} y={24} width={260} />
    <Text var="labType" x={456} y={38} fontSize={22} color="#7a5140" />
    <Knots var="boxKnots" x={188} y={90} />
    <RichText var="htmlDesc" x={186} y={122} width={474} />
  </box>
);
