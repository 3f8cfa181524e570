/** For a time after the server has opened, heroes go back and lose nothing. */

import { RollbackScene } from './palace/rollback';

export default <RollbackScene hint="点加号，选一位5到7星的伙伴" />;
