/** The player's lords. */

import type { pbGodWeapons } from '#netData';
import { EntityLeadrole } from './EntityLeadrole';

export class EntityLeadroleMgr {
  private static me: EntityLeadroleMgr | undefined;

  private readonly _dict = new Map<number, EntityLeadrole>();
  private readonly _dicOid = new Map<number, EntityLeadrole>();

  static getMe(): EntityLeadroleMgr {
    EntityLeadroleMgr.me ??= new EntityLeadroleMgr();
    return EntityLeadroleMgr.me;
  }

  /** The lords by their ids. */
  get dict(): ReadonlyMap<number, EntityLeadrole> {
    return this._dict;
  }
  findEntity(id: number): EntityLeadrole | undefined {
    return this._dict.get(id);
  }
  findEntOid(onlyid: number): EntityLeadrole | undefined {
    return this._dicOid.get(onlyid);
  }

  addEntity(lord: EntityLeadrole) {
    this._dict.set(lord.id, lord);
    this._dicOid.set(lord.onlyid, lord);
  }

  /** Lords are new or changed ("3.27"). */
  fromMsg({ infos, skilldata }: pbGodWeapons) {
    for (const info of infos) {
      const lord = this.findEntity(info.index) ?? new EntityLeadrole();
      lord.fromMsg(info);
      this.addEntity(lord);
      const skills = skilldata.find(({ lordindex }) => lordindex === info.index);
      if (skills) lord.SkillMsg(skills);
    }
  }
}
