/*
 * Runs `forgetSession` over four queries on the shared client, which differ in whether they need a
 * session, are still on a screen and have been answered.
 */
import { QueryObserver } from '@tanstack/react-query';

import { forgetSession } from './forgetSession';
import { queryClient } from './queryClient';

it('leaves what needs nobody signed in on its screen, and asks again for what has not come', async () => {
  const open = (key: string, deNadie: boolean, queryFn: () => Promise<string>) => {
    const screen = new QueryObserver(queryClient, { queryKey: [key], queryFn, meta: { deNadie } });
    const leave = screen.subscribe(() => {});
    return { data: () => screen.getCurrentResult().data, leave };
  };
  // The first request never comes back, so only the one sent after the reset can bring 'receipt'.
  const answers = [new Promise<string>(() => {}), Promise.resolve('receipt')];
  const receipt = open('receipt', true, () => answers.shift()!);
  const kiosk = open('kiosk', true, async () => 'day');
  // Needs nobody signed in, but no screen observes it any more, so it is removed too.
  open('left', true, async () => 'day').leave();
  open('agenda', false, async () => 'classes');
  await new Promise(process.nextTick);

  forgetSession();
  await new Promise(process.nextTick);
  expect([receipt.data(), kiosk.data()]).toEqual(['receipt', 'day']);
  expect(['left', 'agenda'].map((key) => queryClient.getQueryData([key]))).toEqual([undefined, undefined]);
  queryClient.clear();
});
