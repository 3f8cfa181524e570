/** Module leader for figures, which creates them from their models. */

import { create } from '#engine';
import { CmnModuleLeader } from '#frame/CmnModuleLeader';
import { RoleBase, type RoleData } from './RoleBase';
import { RoleMonsterShadow } from './RoleMonsterShadow';

export class AvatarHandler extends CmnModuleLeader {
  /** Creates a figure for panels and the city. */
  GetPlayerUIRole({ arModels }: RoleData): RoleBase {
    return create(RoleBase, { arModels });
  }

  /** Creates a figure for fights. */
  GetPlayerRole({ arModels }: RoleData): RoleBase {
    return create(RoleBase, { arModels });
  }

  /** Creates a figure with a shadow. */
  GetMonRole({ arModels }: RoleData): RoleBase {
    return create(RoleMonsterShadow, { arModels });
  }
}
