/** Adapter for the appearance of a player or monster. */

import type { stCretFeature } from '#netData';
import type { ICmdCustomizer } from '../net/ICmdCustomizer';

export class FeatureCus implements ICmdCustomizer {
  /**
   * `RoleFeatCus` also calls this for the feature nested in its message. The result is a new
   * object with just the fields listed, so a further field of the message reaches listeners only
   * once it is added here. `arModels` still shares its value with the message.
   */
  CusCopy(body: stCretFeature) {
    return {
      btCretType: body.btCretType,
      i64OnlyId: body.dwOnlyID,
      szGuildName: body.szClanName,
      dwGuildId: body.ClanID,
      btVipLev: body.VIPLevel,
      dwCurHP: body.nowhp,
      dwMaxHP: body.maxhp,
      dwCurMP: body.nowMP,
      dwMaxMP: body.maxMP,
      dwLevel: body.level,
      nTitleID: body.TitleID,
      dwMasterTmpID: body.mastertempid,
      nCardLev: body.cardLev,
      bMainRole: body.isPlayer,
      head: body.HeadId,
      model: body.BodyId,
      // Aliases used by some screens.
      HeadId: body.HeadId,
      BodyId: body.BodyId,
      Feature: { sex: body.sex, job: body.job, arModels: body.resfeature },
    };
  }
}
