/** What comes back of a cube that begins anew. */

import { CubeRefund } from '#pieces';

export default <CubeRefund title="重置魔方" text="回到1阶，返还以下材料" sure="重置" />;
