/** The player's lords and the formation arrays that they unlock, as sent by the server. */

import type { Takes } from '#frame/Notice';
import type { pbGodWeapons, pbQueryActGodWeaponRet, pbSyncLordExp, pbZhenFaInfo } from '#netData';
import { EntityLeadrole } from './EntityLeadrole';
import { isAwake, LORDS } from './lords';

export class EntityLeadroleMgr {
  private static me: EntityLeadroleMgr | undefined;

  private readonly _dict = new Map<number, EntityLeadrole>();

  arrays: Partial<pbZhenFaInfo> = {};

  static getMe(): EntityLeadroleMgr {
    EntityLeadroleMgr.me ??= new EntityLeadroleMgr();
    return EntityLeadroleMgr.me;
  }

  takes(): Takes {
    return {
      '3.27': this.fromMsg,
      '2.137': this.experienceCame,
      '3.51': this.taskDone,
      '2.83': (arrays) => {
        this.arrays = arrays;
      },
    };
  }

  findEntity(id: number): EntityLeadrole | undefined {
    return this._dict.get(id);
  }
  /** Finds a lord by object id. */
  findEntOid(id: number): EntityLeadrole | undefined {
    return this.all.find(({ onlyid }) => onlyid === id);
  }
  /** Like `findEntity`, but returns a new lord if none is known. */
  getData(id: number): EntityLeadrole {
    return this.findEntity(id) ?? Object.assign(new EntityLeadrole(), { id, gradelev: 1, lev: 1 });
  }
  get all(): EntityLeadrole[] {
    return [...this._dict.values()].sort((one, other) => one.id - other.id);
  }
  isAwake(id: number): boolean {
    return isAwake(this.findEntity(id));
  }
  /** Ids of awake lords, in the order in which they wake. */
  get awake(): number[] {
    return LORDS.filter((id) => this.isAwake(id));
  }

  addEntity(lord: EntityLeadrole) {
    this._dict.set(lord.id, lord);
  }

  /** Adds or updates lords ("3.27"). */
  fromMsg({ infos, skilldata }: pbGodWeapons) {
    for (const info of infos) {
      const lord = this.findEntity(info.index) ?? new EntityLeadrole();
      lord.fromMsg(info);
      this.addEntity(lord);
      const skills = skilldata.find(({ lordindex }) => lordindex === info.index);
      if (skills) lord.SkillMsg(skills);
    }
  }
  private taskDone({ thecode, index, task }: pbQueryActGodWeaponRet) {
    if (!thecode) this.addEntity(Object.assign(this.getData(index), { task }));
  }
  private experienceCame({ lordchanged }: pbSyncLordExp) {
    for (const { lordid, lev, exp } of lordchanged) {
      const lord = this.findEntity(lordid);
      if (lord) Object.assign(lord, { lev, exp });
    }
  }
}
