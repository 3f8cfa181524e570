/**
 * Which gem a piece of equipment holds: the one that is set above, those that would fit below it.
 */

import { ChangeWindow } from '#pieces';

export default (
  <ChangeWindow title="晶核更换" wear="镶嵌" nothing="没有合适的晶核，去晶核副本看看吧" />
);
