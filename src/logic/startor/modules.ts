/**
 * The client's modules and their leaders; the framework starts them in the order of their
 * dependencies.
 */

import { classOf } from '#classes';
import { create } from '#engine';
import type { CmnModuleContext } from '#frame/CmnModuleContext';
import type { CmnModuleLeader } from '#frame/CmnModuleLeader';
import type { ModuleHeader } from '#frame/FrameConfiger';
import type { IModuleCreator } from '#frame/IModuleCreator';
import { RenderMgr } from '../cmn/RenderMgr';
import { LogicMsgHandler } from '../data/LogicMsgHandler';
import { ResCreator } from '../loader/ResCreator';
import { NetConnectHandler } from '../net/NetConnectHandler';
import { BootStartor } from './BootStartor';
import { DisplayHandler } from './DisplayHandler';
import { LogonMsgHandler } from './LogonMsgHandler';

type Leader = new (context: CmnModuleContext, level: number) => CmnModuleLeader;

/** Adds a module's leaders. The first one is found by the totem, and receives notices first. */
function leaders(...types: Leader[]): IModuleCreator {
  return {
    start(context) {
      for (const [at, type] of types.entries()) {
        context.addBundle(create(type, context, types.length - at));
      }
    },
  };
}

/** Creates the figures. Its class belongs to a higher layer. */
const avatars: IModuleCreator = {
  start(context) {
    context.addBundle(create(classOf('AvatarHandler') as Leader, context, 0));
  },
};

export const modules: ModuleHeader[] = [
  { Symb: 'display', Totem: 'display', creator: leaders(DisplayHandler) },
  { Symb: 'resource', Totem: 'resource', creator: new ResCreator() },
  { Symb: 'net', Totem: 'netconnection', creator: leaders(NetConnectHandler) },
  { Symb: 'login', Totem: 'login', Reqs: ['net'], creator: leaders(LogonMsgHandler) },
  { Symb: 'avatar', Totem: 'avatar', creator: avatars },
  // The player's record must be updated before screens read it.
  { Symb: 'logic', Totem: 'logic', Reqs: ['net'], creator: leaders(LogicMsgHandler, RenderMgr) },
  {
    Symb: 'boot',
    Totem: 'boot',
    Reqs: ['display', 'resource', 'logic'],
    creator: leaders(BootStartor),
  },
];
