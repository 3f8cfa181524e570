/** Avatars: players' portraits and their frames, and figures of players, heroes and monsters. */

import { classOf } from '#classes';
import { browser, type Clock, create, Image, type Node } from '#engine';
import { ModelDefine } from '#enmu/role/ModelDefine';
import type { stDisplayInfo } from '#netData';
import { gameArgs } from '#utils/gameArgs';
import { serverNow } from '#utils/player';
import { GlobalRef } from '../cmn/GlobalRef';
import { RenderMgr } from '../cmn/RenderMgr';
import { GlobalData } from '../data/GlobalData';
import { resPath } from '../loader/resTypes';
import { GetLB, type Row } from '../tables/CmnTable';
import { game } from '../tables/game';
import type { EntityCard } from './EntityCard';

/** Portraits of players who haven't chosen one. */
const PLAIN_ICON = 1006;
const PLAIN_HEAD = 1901;
/** Their figure. Tables needn't have it. */
const PLAIN_BODY = 1;
/** Side of a portrait in pixels, if the node has no size. */
const HEAD = 90;
const SMALL = 0.9;

/** A figure that can be dressed. */
export interface Figure extends Node {
  /** Height in pixels, independent of the model; 0 keeps the model's original size. */
  tall: number;
  /** Limit for the whole figure, whose hat, horns and weapon don't count in `tall`. */
  maxHeight: number;
  clock: Clock;
  MoveAPlay(loop: boolean, motion: string, force?: boolean): boolean;
  changeTitle(title: number): void;
  changeModel(change: { type: number; model: number | string }): void;
  AddEff_Star(effect: string, isOwn: boolean): void;
}

interface Effect extends Node {
  resID: string;
}

export class FeatureUtils {
  /** The player's own figures on the stage. */
  private static readonly _myModels = new Set<Figure>();

  // ---- portraits -------------------------------------------------------------------------------

  /** Returns the picture of a portrait. */
  static getIcon(id = 0, _sex = -1): string {
    const look = lookOf(id || PLAIN_ICON);
    return look ? `${look.head}.png` : '';
  }

  /** Shows a portrait, which may be animated; a string names a picture. */
  static setHeadIcon(target: Node | undefined, id: number | string = 0, _sex = -1) {
    if (!target) return;
    if (target instanceof Image) target.skin = '';
    if (!target.width || !target.height) target.size(HEAD, HEAD);
    const look =
      typeof id === 'number'
        ? lookOf(id || PLAIN_HEAD)
        : { head: id.replace('.png', ''), effIcon: '' };
    const effect = Number(look?.effIcon) ? look!.effIcon : '';
    showEffect(target, effect);
    showPicture(target, effect ? '' : look?.head);
  }

  // ---- portrait frames -------------------------------------------------------------------------

  /** The frame that the player wears. */
  static getMyCosBorderID(): number {
    return GlobalRef.s_RoleCfgMgr.borderID;
  }

  /** Shows a frame, or the plain one for 0 and expired frames. */
  static setCosPortBorder(image: Image, id = 0, endTime = 0, _isPlain = false) {
    const isOver = endTime > 0 && endTime * 1000 <= serverNow();
    image.skin = id && !isOver ? resPath('icon', `kuang${id}.png`) : 'ui/baseImg/border.png';
  }

  /** Shows the frame that another player wears. */
  static setPortBorderByDis(image: Image, { simpleinfo, headframeinfos }: stDisplayInfo) {
    const id = simpleinfo?.headframeid;
    const frame = headframeinfos.find(({ itemid }) => itemid === id);
    FeatureUtils.setCosPortBorder(image, id, frame?.itemcount);
  }

  // ---- figures ---------------------------------------------------------------------------------

  /** Returns the model of an avatar, for panels or scenes; 0 is that of players without one. */
  static getCosModelID(id: number, forPanel = false): number | string {
    const look = id ? lookOf(id) : (lookOf(PLAIN_BODY) ?? lookOf(PLAIN_HEAD));
    if (!look && game.isDebug()) browser.alert(`未找到模型数据，id:${id}`);
    const isBig = forPanel && !gameArgs.get('smallModel');
    return (isBig ? look?.uiModel : look?.sceneModel) ?? '';
  }

  /**
   * Returns the player's own figure. With `track`, it follows changes of the player's avatar while
   * it is displayed.
   */
  static getMyUIModel(track = true, small = false): Figure {
    const figure = FeatureUtils.getCosUIModel(ownLook(), small, GlobalRef.s_TitleMgr.TitleUsed);
    addStar(figure);
    if (track) {
      FeatureUtils._myModels.add(figure);
      figure.once('undisplay', FeatureUtils, FeatureUtils.forget, [figure]);
    }
    return figure;
  }
  /** Shows the player in a box, `height` pixels high, replacing its previous content. */
  static standMe(box: Node, height: number) {
    const figure = FeatureUtils.getMyUIModel();
    figure.tall = height;
    box.destroyChildren();
    box.addChild(figure);
  }
  private static forget(figure: Figure) {
    FeatureUtils._myModels.delete(figure);
  }

  /** Updates the player's figures after a change of avatar or title. */
  static updateMyUIModel() {
    for (const figure of FeatureUtils._myModels) {
      figure.changeTitle(GlobalRef.s_TitleMgr.TitleUsed);
      figure.changeModel({
        type: ModelDefine.Mod_Yifu,
        model: FeatureUtils.getCosModelID(ownLook(), true),
      });
      addStar(figure);
    }
  }

  /** Returns a player's figure with their title above it. */
  static getCosUIModel(id: number, small = false, title = 0): Figure {
    const figure = FeatureUtils.getUIModel(FeatureUtils.getCosModelID(id, true), small);
    figure.changeTitle(title);
    return figure;
  }

  /**
   * Returns the figure of a hero or model, `height` pixels high, with its feet at the origin. If
   * something is right above it, `maxHeight` leaves that free of hats and horns.
   */
  static getFigure(
    of: number | string | EntityCard,
    height: number,
    maxHeight = Number.POSITIVE_INFINITY,
  ): Figure {
    const figure = FeatureUtils.getUIModel(of, false);
    figure.maxHeight = maxHeight;
    figure.tall = height;
    return figure;
  }

  /** Returns the figure of a look. Bots' tables may have that of a model instead. */
  static getLookFigure(id: number, height: number): Figure {
    const isModel = id && !lookOf(id);
    return FeatureUtils.getFigure(isModel ? id : FeatureUtils.getCosModelID(id, true), height);
  }

  /** Returns the figure of a model or hero for a panel. */
  static getUIModel(of: number | string | EntityCard, small = true): Figure {
    const model = typeof of === 'object' ? of.ModelUI : of;
    const figure = ModelDefine.GetUiModelCanSmallNew(model);
    return figure.scale(small ? SMALL : 1) as unknown as Figure;
  }

  static getMonsterModel(model: number | string): Figure {
    const arModels = ModelDefine.GetInitModelArray();
    arModels[ModelDefine.Mod_Yifu] = model;
    return RenderMgr.s_DollIns.GetMonRole({ arModels });
  }
}

function lookOf(id: number): Row<'waiguan_cp'> | undefined {
  return GetLB('waiguan_cp').find(id);
}

function ownLook(): number {
  const looks = GlobalData.role.feature;
  return looks?.BodyId || looks?.model || 0;
}

function addStar(figure: Figure) {
  figure.AddEff_Star(lookOf(ownLook())?.effStr ?? '', true);
}

function showPicture(target: Node, name: string | undefined) {
  const shown = target.getChildByName<Image>('headIcon');
  if (!name) {
    shown?.destroy();
    return;
  }
  const picture = shown ?? target.addChild(create(classOf('LazyImage')));
  picture.name = 'headIcon';
  picture.size(target.width, target.height);
  picture.skin = resPath('icon', `${name}.png`);
}

function showEffect(target: Node, id: string) {
  const shown = target.getChildByName<Effect>('headEff');
  if (!id) shown?.destroy();
  else if (shown) shown.resID = id;
  else classOf('EffUtils').playSkEffect(target, id, 'texiao', true).name = 'headEff';
}
