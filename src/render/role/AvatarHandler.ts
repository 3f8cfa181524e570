/** The leader of the figures: makes them from the models of their parts. */

import { create } from '#engine';
import { CmnModuleLeader } from '#frame/CmnModuleLeader';
import { RoleBase, type RoleData } from './RoleBase';

export class AvatarHandler extends CmnModuleLeader {
  /** For panels and the city. */
  GetPlayerUIRole({ arModels }: RoleData): RoleBase {
    return create(RoleBase, { arModels });
  }

  /** For fights. */
  GetPlayerRole({ arModels }: RoleData): RoleBase {
    return create(RoleBase, { arModels });
  }

  GetMonRole({ arModels }: RoleData): RoleBase {
    return create(RoleBase, { arModels });
  }
}
