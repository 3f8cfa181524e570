/** Fields to type into. */

import type { Elements } from '#scene/elements';
import { Well } from './frames';

/** A field in a hollow of the paper. */
export const Field = ({ x, y, width = 420, ...props }: Elements['textInput']) => (
  <box x={x} y={y} width={width} height={68}>
    <Well width={width} height={68} />
    <textInput
      x={20}
      y={4}
      width={width - 40}
      height={58}
      fontSize={26}
      color="#5c3b38"
      promptColor="#8a6a50"
      {...props}
    />
  </box>
);
