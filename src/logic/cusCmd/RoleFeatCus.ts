/** Adapter for a changed appearance of a player or monster ("2.15"). */

import type { stCretChangeFeature } from '#netData';
import type { ICmdCustomizer } from '../net/ICmdCustomizer';
import { FeatureCus } from './FeatureCus';

export class RoleFeatCus implements ICmdCustomizer {
  CusCopy(body: stCretChangeFeature) {
    return { dwTmpId: body.dwTmpId, feature: new FeatureCus().CusCopy(body.feature!) };
  }
}
