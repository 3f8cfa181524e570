/** What comes back of the cubes that are taken apart. */

import { CubeRefund } from '#pieces';

export default <CubeRefund title="分解获得" text="分解后魔方会消失，返还以下材料" sure="分解" />;
