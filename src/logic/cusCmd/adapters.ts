/** Adapters that convert message bodies before any listener receives them. */

import type { Customizer } from '../net/ICmdCustomizer';
import { BagEquipSync } from './BagEquipSync';
import { BagInitCus } from './BagInitCus';
import { BourdeRet, type OwnStall, type ShownOffers } from './BourdeRet';
import { OperCus } from './OperCus';
import { RoleFeatCus } from './RoleFeatCus';
import { StItem } from './StItem';

export const adapters: Record<string, Customizer> = {
  '2.6': OperCus,
  '2.15': RoleFeatCus,
  '3.2': StItem,
  '3.3': BagInitCus,
  '3.25': BagEquipSync,
  '4.5': BourdeRet,
  '4.6': BourdeRet,
};

export interface OperResult extends ReturnType<OperCus['CusCopy']> {}
export interface RoleLooks extends ReturnType<RoleFeatCus['CusCopy']> {}
export interface ItemUpdate extends ReturnType<StItem['CusCopy']> {}
export interface BagContents extends ReturnType<BagInitCus['CusCopy']> {}
export interface WornEquipment extends ReturnType<BagEquipSync['CusCopy']> {}

/**
 * The results of the adapters. Features with an adapter of their own extend this:
 * `declare module '#logic/cusCmd/adapters'`.
 */
export interface Adapted {
  '2.6': OperResult;
  '2.15': RoleLooks;
  '3.2': ItemUpdate;
  '3.3': BagContents;
  '3.25': WornEquipment;
  '4.5': ShownOffers;
  '4.6': OwnStall;
}
