import { isRevylTestBuild, type RevylTabBurstPlan } from './testHooks';

type PressTab = (tab: string) => void;

let subscriber: PressTab | null = null;
let queuedPlan: RevylTabBurstPlan | null = null;
let timers: ReturnType<typeof setTimeout>[] = [];

function schedule({ names, intervalMs }: RevylTabBurstPlan): void {
  queuedPlan = null;
  timers.forEach(clearTimeout);
  timers = names.map((tab, press) => setTimeout(() => subscriber?.(tab), press * intervalMs));
}

/** Presses tabs in quick succession, as soon as there is a tab bar; only a test build does so. */
export function requestRevylTabBurst(plan: RevylTabBurstPlan): boolean {
  if (!isRevylTestBuild()) return false;
  if (subscriber) schedule(plan);
  else queuedPlan = plan;
  return true;
}

export function subscribeRevylTabBurst(pressTab: PressTab): () => void {
  subscriber = pressTab;
  if (queuedPlan) schedule(queuedPlan);
  return () => {
    if (subscriber === pressTab) subscriber = null;
  };
}
