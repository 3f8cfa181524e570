/** Which inscription lies in a cell: the one that is there above, those that would fit below it. */

import { ChangeWindow } from '#pieces';

export default <ChangeWindow title="更换铭文" wear="放入" nothing="没有合适的铭文" />;
