import { expect, test, vi } from 'vitest';
import type { AnyNotice } from '#frame/Notice';
import { LT } from '#utils/StrUtils';
import { tap, wait } from '../../../tests/windows';
import { GlobalRef } from '../cmn/GlobalRef';
import { RenderMgr } from '../cmn/RenderMgr';
import { PlatformInterface } from '../plat/PlatformInterface';
import { PanelDCTip } from './PanelDCTip';
import { TipReLinkNew } from './TipReLinkNew';

const channel = { checkUpdateVer: vi.fn(), ReloadGame: vi.fn(), PlatLoginOut: vi.fn() };
vi.spyOn(PlatformInterface, 'getMe').mockReturnValue(channel as never);
const raised = vi.fn();
GlobalRef.connect({ post: raised });
RenderMgr.net = { m_Socket: { IsConnected: false } };
RenderMgr.HandlerLogon = { isLogining: () => false };

const prompt = TipReLinkNew.getMe();
const letIn = () => prompt.DoMsg({ name: '2.47', body: {} } as AnyNotice);

test('the prompt stays until the server lets the player in again', () => {
  letIn();
  expect(channel.checkUpdateVer).not.toHaveBeenCalled();
  prompt.DoReLink();
  wait(700);
  expect([prompt.isOpen, raised.mock.calls]).toEqual([true, [['Spe_ReConn', undefined]]]);
  letIn();
  expect([prompt.isOpen, prompt.reconnectCount]).toEqual([false, 0]);
  expect(channel.checkUpdateVer).toHaveBeenCalledOnce();
});

test('who is logged in elsewhere is told so, and can only log out', () => {
  const notice = PanelDCTip.getMe();
  const texts = [0, 1, 5].map((type) => {
    notice.open(type);
    wait();
    return notice.uiView!.labDCTime.text;
  });
  expect(texts).toEqual([LT(100755), LT(101818), LT(101861)]);
  prompt.DoReLink();
  wait(700);
  expect(prompt.isOpen).toBe(false);
  tap(notice.uiView!.sureBtn);
  expect(channel.PlatLoginOut).toHaveBeenCalledOnce();
});
