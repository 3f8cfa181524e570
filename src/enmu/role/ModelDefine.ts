/** Creates figures of heroes, monsters and players. */

import { classOf } from '#classes';
import { browser, type Node } from '#engine';
import type { RecordCret } from '#logic/data/RecordCret';
import { CretKind } from './CretKind';

/** Model ids by body part, 0 for none. */
type Models = (number | string)[];

/** A displayed figure with its skeleton. */
interface Role extends Node {
  m_RoleAni: Node;
}

/** Factory for figures. */
interface Roles {
  GetPlayerUIRole(look: { arModels: Models }): Role;
  GetMonRole(look: { arModels: Models }): Role;
  GetPlayerRole(look: { arModels: Models; cret: RecordCret }): Role;
}
const roles = (): Roles => classOf('RenderMgr').s_DollIns;

const SMALL = 0.9;

export class ModelDefine {
  // Body parts.
  /** Body. */
  static readonly Mod_Yifu = 0;
  /** Wings. */
  static readonly Mod_ChiBang = 1;
  static readonly Mod_Bo = 2;
  /** Weapon. */
  static readonly Mod_WuQi = 3;
  static readonly Mod_Bolls = 4;
  static readonly Mod_Quanshen = 5;
  static readonly TYPE_NUM = 6;

  static GetInitModelArray(): Models {
    return [0, 0, 0, 0, 0];
  }

  /** Creates a hero or monster for fights. */
  static GetUIModel(id: number, isMonster = false): Role | undefined {
    const creature = templateOf(id, 'GetUIModel');
    if (!creature) return undefined;
    const look = { arModels: withBody(creature.sceneModel) };
    return isMonster ? roles().GetMonRole(look) : roles().GetPlayerUIRole(look);
  }

  /**
   * Creates a hero for panels, slightly reduced unless `isSmall` is false. `model` replaces the
   * hero's own model.
   */
  static GetUiModelCanSmall(id: number, isSmall = true, model?: number | string): Role | undefined {
    const body = model || templateOf(id, 'GetUiModelCanSmall')?.uiModel;
    if (!body) return undefined;
    const role = ModelDefine.GetUiModelCanSmallNew(body);
    role.m_RoleAni.scale(isSmall ? SMALL : 1);
    return role;
  }
  /** Creates the figure of a model. */
  static GetUiModelCanSmallNew(model: number | string): Role {
    return roles().GetPlayerUIRole({ arModels: withBody(model) });
  }

  /** Creates a creature with its appearance, for fights and the city. */
  static GetCardSceneModel(cret: RecordCret): Role {
    const arModels = cret.feature?.Feature.arModels ?? ModelDefine.GetInitModelArray();
    return roles().GetPlayerRole({ cret, arModels });
  }
  static GetOnlyCardSceneModel(id: number): string | undefined {
    return CretKind.GetCardOrMonLoaderBase(id)?.sceneModel;
  }
}

function withBody(model: number | string): Models {
  const models = ModelDefine.GetInitModelArray();
  models[ModelDefine.Mod_Yifu] = model;
  return models;
}

/** Returns the row of a hero or monster. Logs the caller if it doesn't exist. */
function templateOf(id: number, asker: string) {
  const template = CretKind.GetCardOrMonLoaderBase(id);
  if (!template) browser.alert(`${asker} 没有找到卡牌 : ${id}`);
  return template;
}
