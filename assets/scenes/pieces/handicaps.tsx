/** What makes a floor of the purgatory tower harder. */

import type { Elements } from '#scene/elements';
import { Row, Shine } from './frames';
import { RichText, Text } from './texts';

interface HandicapProps extends Omit<Elements['box'], 'name'> {
  /** Ends the names of its fields. */
  at: number;
  width?: number;
}

/** Its sign, its name and what it does: `Icon0`, `BuffName0`, `BuffDesc0`. */
export const Handicap = ({ at, width = 634, children, ...props }: HandicapProps) => (
  <box var={`Box${at}`} width={width} height={120} {...props}>
    <Row width={width} height={120} />
    <Shine var={`imgsel${at}`} width={width} height={120} visible={false} />
    <image var={`Icon${at}`} x={18} y={18} width={84} height={84} />
    <Text var={`BuffName${at}`} x={116} y={20} fontSize={29} bold />
    <RichText var={`BuffDesc${at}`} x={122} y={66} width={width - 210} fontSize={25} />
    {children}
  </box>
);
