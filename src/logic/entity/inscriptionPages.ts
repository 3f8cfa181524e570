/** The player's inscriptions, and the pages on which they are arranged, as sent by the server. */

import { FunctionID } from '#enmu/FunctionID';
import type { Takes } from '#frame/Notice';
import type { stMingwenPageInfo } from '#netData';
import { GlobalRef } from '../cmn/GlobalRef';
import { ownsAll } from '../data/owned';
import { CardUtils } from './CardUtils';
import type { EntityCard } from './EntityCard';
import { EntityInscription } from './EntityInscription';
import { CELLS, FIRST_EXTRA, keysForCell, kindOfCell, type Page } from './inscriptions';
import { makeEach } from './makeEach';

type Info = Pick<stMingwenPageInfo, 'szName' | 'onlyIds' | 'unlockcells'>;

export const hasExtraCells = () => GlobalRef.s_FOpen.FunOK(FunctionID.FID_MingWenCell);

class InscriptionPages {
  private bag = new Map<number, EntityInscription>();
  /** By number, counted from 1. */
  private pages = new Map<number, Info>();

  takes(): Takes {
    return {
      '3.213': ({ packageData, pageData }) => {
        const all = makeEach(packageData, (one) => new EntityInscription(one));
        this.bag = new Map(all.map((one) => [one.onlyId, one]));
        this.pages = new Map(pageData.map((page) => [page.index, page]));
      },
      '3.219': ({ info }) => {
        this.bag.set(info!.onlyId, new EntityInscription(info!));
      },
      '3.220': ({ info }) => {
        this.pages.set(info!.index, info!);
      },
    };
  }

  // ---- inscriptions -----------------------------------------------------------------------------

  get all(): EntityInscription[] {
    return [...this.bag.values()];
  }
  find(id: number): EntityInscription | undefined {
    return this.bag.get(id);
  }
  /** Whether it is on any page. */
  isPlaced(id: number): boolean {
    return [...this.pages.keys()].some((page) => this.cellsOf(page).includes(id));
  }
  /** Inscriptions of a kind that aren't on this page; they may be on others. */
  freeFor(page: number, kind: number): EntityInscription[] {
    const placed = this.cellsOf(page);
    return this.all.filter(({ onlyId, tpl }) => tpl.type === kind && !placed.includes(onlyId));
  }

  // ---- pages ------------------------------------------------------------------------------------

  nameOf(page: number): string {
    return this.pages.get(page)?.szName ?? '';
  }
  /** Object ids on a page, by cell. */
  cellsOf(page: number): number[] {
    const cells = Array<number>(CELLS).fill(0);
    for (const { itemid, itemcount } of this.pages.get(page)?.onlyIds ?? [])
      if (itemid in cells) cells[itemid] = itemcount;
    return cells;
  }
  of(page: number): Page {
    return this.cellsOf(page).map((id) => this.find(id)?.baseId ?? 0);
  }
  isUnlocked(page: number, cell: number): boolean {
    const { unlockcells = [] } = this.pages.get(page) ?? {};
    return cell < FIRST_EXTRA || unlockcells.some(({ itemcount }) => itemcount === cell);
  }
  /** Whether a locked cell of a page can be unlocked now. */
  canUnlockOn(page: number): boolean {
    const isAnyLocked = this.cellsOf(page).some((_, cell) => !this.isUnlocked(page, cell));
    return isAnyLocked && hasExtraCells() && ownsAll([keysForCell()]);
  }

  /**
   * Whether the hero's page has something to fill or unlock, or the hero wears none although one is
   * available.
   */
  waitFor({ OId, graph }: EntityCard): boolean {
    if (!OId || !GlobalRef.s_FOpen.FunOK(FunctionID.FID_MingWen)) return false;
    if (graph) {
      const cells = this.cellsOf(graph).slice(0, FIRST_EXTRA);
      const isAnyFree = cells.some(
        (id, at) => !id && this.freeFor(graph, kindOfCell(at)).length > 0,
      );
      return isAnyFree || this.canUnlockOn(graph);
    }
    const isAnyFilled = [...this.pages.keys()].some((page) => this.cellsOf(page).some(Boolean));
    return CardUtils.IsInFormation(OId) && isAnyFilled;
  }
}

export const inscriptionPages = new InscriptionPages();
