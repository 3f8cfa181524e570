/**
 * Sums up the attributes of heroes and lords. Totals aren't stored: features register what they
 * contribute, and it is computed on demand.
 *
 *   AttrUtils.bindFuncExt(AttrDefine.CARD, this.attrsOfHero, this);
 */

import { type Handler, handler } from '#engine';
import { type Attr, AttrKind } from '#enmu/AttrKind';
import type { AttrDefine } from '#enmu/role';
import { growthRates } from './heroAttrs';

/** Returns the attributes that a feature adds to a hero or lord. */
type Provider = (subject: any, options: any) => readonly Attr[] | undefined;
type Providers = Map<AttrDefine, Handler[]>;

/** For previews: replaces the base attributes or adds further ones; losses are negative. */
interface Instead {
  base?: readonly Attr[];
  more?: readonly Attr[];
}

/** Rates that apply to all attributes. */
const allRates = new Set([9, 10, 11, 12, 60, 61]);

export class AttrUtils {
  private static readonly base: Providers = new Map();
  private static readonly ext: Providers = new Map();

  /**
   * Registers a subject's base attributes. The subject is an object id, or the data that another
   * player's hero shows.
   */
  static bindFuncBase(kind: AttrDefine, method: Provider, owner?: unknown) {
    bind(AttrUtils.base, kind, method, owner);
  }
  /** Registers the bonus of a growth system. */
  static bindFuncExt(kind: AttrDefine, method: Provider, owner?: unknown) {
    bind(AttrUtils.ext, kind, method, owner);
  }

  /**
   * Returns the final attributes. Rates are applied to the values, and stay in the list for display
   * unless `withRates` is false. `options` are passed to the providers.
   */
  static getFinalAttr(
    kind: AttrDefine,
    subject: unknown,
    withRates = true,
    options?: unknown,
    instead: Instead = {},
  ) {
    const ext = AttrUtils.getExtAttr(kind, subject, options, instead.more);
    const rates = AttrUtils.filterBaseAttrP(ext);
    const base = instead.base ?? AttrUtils.getBaseAttr(kind, subject, options);
    const raised = AttrKind.MultiplyAttrWithNewArray(base, rates);
    const final = AttrKind.GetPercentAbiIntoFinal(AttrKind.AddAttrsByArray(raised, ext));
    if (withRates) {
      AttrKind.AddPercentAttrs(final, rates);
      AttrKind.AddPercentAttrs(final, ext);
    }
    return final;
  }

  static getBaseAttr(kind: AttrDefine, subject: unknown, options?: unknown): Attr[] {
    return sum(AttrUtils.base, kind, subject, options);
  }
  static getExtAttr(
    kind: AttrDefine,
    subject: unknown,
    options?: unknown,
    more: readonly Attr[] = [],
  ): Attr[] {
    const list = AttrKind.AddAttrsByArray(sum(AttrUtils.ext, kind, subject, options), more);
    AttrKind.addFinalMultiplyAttr(list);
    return list;
  }

  /**
   * Removes the growth rates from a list, or those that apply to all attributes, and returns them.
   */
  static filterBaseAttrP(list: Attr[], ofBase = true): Attr[] {
    const isWanted = ofBase ? AttrUtils.isBaseP : AttrUtils.isExtP;
    const taken = list.filter(({ type }) => isWanted(type)).reverse();
    list.splice(0, list.length, ...list.filter(({ type }) => !isWanted(type)));
    return taken;
  }
  static isBaseP(kind: number): boolean {
    return growthRates.has(kind);
  }
  static isExtP(kind: number): boolean {
    return allRates.has(kind);
  }
}

function bind(providers: Providers, kind: AttrDefine, method: Provider, owner: unknown) {
  const bound = providers.get(kind) ?? [];
  bound.push(handler(owner, method));
  providers.set(kind, bound);
}

/** A provider that throws contributes nothing. */
function sum(providers: Providers, kind: AttrDefine, subject: unknown, options: unknown): Attr[] {
  const list: Attr[] = [];
  for (const provider of providers.get(kind) ?? []) {
    const added = provider.run(subject, options) as readonly Attr[] | undefined;
    if (added) AttrKind.AddAttrsByArray(list, added);
  }
  return list;
}
