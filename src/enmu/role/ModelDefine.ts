/** Figures of heroes, monsters and players, made from their tables. */

import { classOf } from '#classes';
import { browser, type Node } from '#engine';
import type { RecordCret } from '#logic/data/RecordCret';
import { CretKind } from './CretKind';

/** Model ids by the parts of a figure, 0 for none. */
type Models = (number | string)[];

/** A figure on the screen, with the skeleton in it. */
interface Role extends Node {
  m_RoleAni: Node;
}

/** Makes the figures. */
interface Roles {
  GetPlayerUIRole(look: { arModels: Models }): Role;
  GetMonRole(look: { arModels: Models }): Role;
  GetPlayerRole(look: { arModels: Models; cret: RecordCret }): Role;
}
const roles = (): Roles => classOf('RenderMgr').s_DollIns;

const SMALL = 0.9;

export class ModelDefine {
  // The parts of a figure.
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

  /** A hero or monster as it stands in fights. */
  static GetUIModel(id: number, isMonster = false): Role | undefined {
    const creature = templateOf(id, 'GetUIModel');
    if (!creature) return undefined;
    const look = { arModels: withBody(creature.sceneModel) };
    return isMonster ? roles().GetMonRole(look) : roles().GetPlayerUIRole(look);
  }

  /** A hero as panels show it, a little smaller unless told otherwise. A model given takes the place of its own. */
  static GetUiModelCanSmall(id: number, isSmall = true, model?: number | string): Role | undefined {
    const body = model || templateOf(id, 'GetUiModelCanSmall')?.uiModel;
    if (!body) return undefined;
    const role = ModelDefine.GetUiModelCanSmallNew(body);
    role.m_RoleAni.scale(isSmall ? SMALL : 1);
    return role;
  }
  /** The figure of a model. */
  static GetUiModelCanSmallNew(model: number | string): Role {
    return roles().GetPlayerUIRole({ arModels: withBody(model) });
  }

  /** A creature with its looks, for the fight and the city. */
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

/** The row of a hero or monster; whoever asks for one that doesn't exist is told so. */
function templateOf(id: number, asker: string) {
  const template = CretKind.GetCardOrMonLoaderBase(id);
  if (!template) browser.alert(`${asker} 没有找到卡牌 : ${id}`);
  return template;
}
