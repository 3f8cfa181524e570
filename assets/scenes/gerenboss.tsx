/** Bosses whom the player fights alone. */

import { OwnBossPage } from '#pieces';

export default <OwnBossPage skin="ui/bgs/bossSea.jpg" />;
