import { useEffect, useRef, useState } from 'react';
import { newestOnly } from '../../../../core/async/newestOnly';
import { useEvent } from '../../../../core/react/hooks/commonHooks';
import { useFocusAfterWork } from '../../../../core/react/hooks/useFocusAfterWork';
import {
  type PayPeriod,
  type PayPeriodChoice,
  PayPeriodsService,
} from '../../../../services/reports/PayPeriodsService';
import { companyToday } from '../../../model/companyClock';
import { readText } from '../../parameterValues';
import { payPeriodProfileUtils } from './payPeriodProfileUtils';

interface PayPeriodQuestion {
  /** The record that the report has, by which its other places are known. */
  parameters: object;
  /** Nothing is asked without one. */
  profile: string;
  type: unknown;
  date: unknown;
}

interface PayPeriodOwner {
  /** Gets the period that was asked for, or nothing when there is none. */
  onLoad?: (period: PayPeriod | undefined) => void;
  /** Somebody has gone to another period, in which `day` lies. */
  onStep: (period: PayPeriod, day: string) => void;
}

type Direction = 1 | -1;

/** There is no such period, or nobody could tell. */
type PayPeriodFailure = 'NO_PERIOD' | 'FAILED';

interface Place {
  period: PayPeriod;
  day: string;
  /** Where no further period is, although this one isn't called the last. */
  end?: Direction;
}

/** The last answers, since the header may draw a pill anew at each run of the report. */
const answers = new Map<string, PayPeriod>();

/**
 * Steps that are on their way, by the parameters from which they began. A report may show the same ones in
 * two places, and steps in both add up.
 */
const steps = new WeakMap<object, Promise<Place>>();

const toKey = (profile: string, { key, value }: PayPeriodChoice) =>
  [profile, key, key === 'date' ? value : companyToday()].join(' ');

/**
 * The pay period that parameters stand for, and the way from there to others. Steps add up however slow
 * the answers are, and only the last answer counts.
 */
export function usePayPeriod(
  { parameters, profile, type, date }: PayPeriodQuestion,
  owner: PayPeriodOwner,
) {
  const choice = payPeriodProfileUtils.getPayPeriodParamsToSend(
    type,
    readText(date) || companyToday().toString(),
  );
  const key = profile && toKey(profile, choice);
  const [period, setPeriod] = useState(() => answers.get(key));
  const [isLoading, setIsLoading] = useState(Boolean(profile));
  const [isStepping, setIsStepping] = useState(false);
  const [failure, setFailure] = useState<PayPeriodFailure>();
  const [deadEnd, setDeadEnd] = useState<Direction>();
  const [newest] = useState(newestOnly);
  const place = useRef<Promise<Place>>(undefined);
  /** The next question is mostly about this period, which is known. */
  const reached = useRef<{ profile: string; period: PayPeriod }>(undefined);

  const load = async (asked: PayPeriodChoice): Promise<Place> => {
    const { pay_periods } = await PayPeriodsService.getDateRange(profile, asked);
    const [found] = pay_periods ?? [];
    if (!found) throw new Error('The service has sent no pay period.');
    answers.set(toKey(profile, asked), found);
    return { period: found, day: asked.key === 'date' ? asked.value : found.start };
  };

  const show = (found?: PayPeriod, reason?: PayPeriodFailure) => {
    setPeriod(found);
    setFailure(reason);
    setDeadEnd(undefined);
    setIsLoading(false);
    setIsStepping(false);
  };

  const ask = useEvent(async () => {
    place.current = load(choice);
    setIsLoading(true);
    try {
      const found = await newest(place.current);
      if (!found) return;
      show(found.answer.period);
      settle(found.answer.period);
    } catch (error) {
      show(undefined, PayPeriodsService.isNoPeriod(error) ? 'NO_PERIOD' : 'FAILED');
      settle(undefined);
    }
  });
  const settle = useEvent((found?: PayPeriod) => owner.onLoad?.(found));

  const follow = useEvent(() => {
    const { current: known } = reached;
    reached.current = undefined;
    if (!key) {
      newest.cancel();
      show();
    } else if (known?.profile === profile && isIn(known.period, choice)) {
      answers.set(key, known.period);
    } else ask();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each new question is asked.
  useEffect(() => follow(), [key, follow]);
  useEffect(() => newest.cancel, [newest]);

  const go = async (from: Place, by: Direction): Promise<Place> => {
    const day = getNextDay(from.period, by);
    if (!day) return from;
    try {
      return await load({ key: 'date', value: day });
    } catch (error) {
      if (!PayPeriodsService.isNoPeriod(error)) throw error;
      return { ...from, end: by };
    }
  };
  const step = useEvent(async (by: Direction) => {
    const before = steps.get(parameters) ?? place.current;
    if (!before) return;
    const way = before.then((from) => go(from, by));
    place.current = way;
    steps.set(parameters, way);
    setIsLoading(true);
    setIsStepping(true);
    try {
      const found = await newest(way);
      if (!found) return;
      // Whoever has gone on from there in the other place is the one to tell the report.
      if (steps.get(parameters) !== way) return stay();
      const { answer } = found;
      show(answer.period);
      setDeadEnd(answer.end);
      if (answer.period.start !== period?.start) arrive(answer);
    } catch {
      // The service has told why.
      stay();
    } finally {
      if (steps.get(parameters) === way) steps.delete(parameters);
    }
  });
  /** The report still has the period from before. */
  const stay = useEvent(() => {
    place.current = period && Promise.resolve({ period, day: period.start });
    setIsLoading(false);
    setIsStepping(false);
  });
  // The parameters may have changed on the way.
  const arrive = useEvent(({ period: found, day }: Place) => {
    reached.current = { profile, period: found };
    owner.onStep(found, day);
  });

  return {
    /** What stands there while another one loads is the last one. */
    period,
    isLoading,
    /** Somebody waits for another period. */
    isStepping,
    failure,
    retry: ask,
    /** Around the arrows. At the last period the other one has the focus, since this one is off. */
    arrows: useFocusAfterWork<HTMLDivElement>(isStepping),
    step,
    canStep: (by: Direction) => Boolean(period && getNextDay(period, by)) && deadEnd !== by,
  };
}

const isIn = ({ start, end }: PayPeriod, { key, value }: PayPeriodChoice) =>
  key === 'date' && start <= value && value <= end;

/** The nearest day of the period before or after, if there is one. */
function getNextDay({ start, end, first, last }: PayPeriod, by: Direction) {
  if (by > 0 ? last : first) return undefined;
  return Temporal.PlainDate.from(by > 0 ? end : start)
    .add({ days: by })
    .toString();
}
