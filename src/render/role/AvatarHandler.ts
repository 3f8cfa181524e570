/** The leader of the figures: makes them from the models of their parts. */

import { create } from '#engine';
import { CmnModuleLeader } from '#frame/CmnModuleLeader';
import { RoleBase, type RoleData } from './RoleBase';
import { RoleMonsterShadow } from './RoleMonsterShadow';

export class AvatarHandler extends CmnModuleLeader {
  /** For panels and the city. */
  GetPlayerUIRole({ arModels }: RoleData): RoleBase {
    return create(RoleBase, { arModels });
  }

  /** For fights. */
  GetPlayerRole({ arModels }: RoleData): RoleBase {
    return create(RoleBase, { arModels });
  }

  /** With a shadow. */
  GetMonRole({ arModels }: RoleData): RoleBase {
    return create(RoleMonsterShadow, { arModels });
  }
}
