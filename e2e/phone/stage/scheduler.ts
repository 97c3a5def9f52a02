/*
 * Runs React's render work on the stage's timers. Work is queued for a later turn, and when it
 * returns a function, that function takes its place and is queued too. The priorities change
 * nothing in that order.
 */
import type { Timers } from './Timers';

interface Task {
  work: ((isLate: boolean) => unknown) | null;
}

/** What the script finds as `nativeRuntimeScheduler`: React plans its renders with it. */
export const scheduler = (timers: Timers) => ({
  unstable_ImmediatePriority: 1,
  unstable_UserBlockingPriority: 2,
  unstable_NormalPriority: 3,
  unstable_LowPriority: 4,
  unstable_IdlePriority: 5,
  unstable_scheduleCallback(_priority: number, work: Task['work']) {
    const task: Task = { work };
    const run = () => {
      const rest = task.work?.(false);
      task.work = typeof rest === 'function' ? (rest as Task['work']) : null;
      if (task.work) timers.later(run);
    };
    timers.later(run);
    return task;
  },
  // Empties the task instead of removing its timer: the queued run then finds no work and queues
  // nothing more.
  unstable_cancelCallback: (task: Task) => void (task.work = null),
  unstable_shouldYield: () => false,
  unstable_requestPaint() {},
  unstable_now: () => performance.now(),
  unstable_getCurrentPriorityLevel: () => 3,
});
