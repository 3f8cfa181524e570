/**
 * What a hero could wear in one place: the piece that he has on above, those in the bag below it.
 */

import { ChangeWindow } from '#pieces';

export default <ChangeWindow title="更换" wear="穿戴" nothing="背包里没有可以换上的" />;
