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
  /**
   * The report's date parameters. The pill above the report and the field in the filters panel pass the same
   * object, so that clicks on the arrows to other pay periods add up.
   */
  parameters: object;
  /** The id of the pay period profile. If it is empty, no pay period is requested. */
  profile: string;
  type: unknown;
  date: unknown;
}

interface PayPeriodOwner {
  /** Called with the requested pay period, or with `undefined` if there is none. */
  onLoad?: (period: PayPeriod | undefined) => void;
  /** Called when the user has moved to another pay period, which contains `day`. */
  onStep: (period: PayPeriod, day: string) => void;
}

type Direction = 1 | -1;

/** Why no pay period is known: there is none, or the request has failed. */
type PayPeriodFailure = 'NO_PERIOD' | 'FAILED';

interface Place {
  period: PayPeriod;
  day: string;
  /** The direction in which no further period exists, although `period` isn't marked as the last one. */
  end?: Direction;
}

/** Cached pay periods, since the header may mount a pill again each time the report runs. */
const answers = new Map<string, PayPeriod>();

/**
 * Running requests for the next or previous pay period, by the parameters from which they began. A report's
 * pill and the field in its filters panel share the parameters, so clicks on the arrows of both add up.
 */
const steps = new WeakMap<object, Promise<Place>>();

const toKey = (profile: string, { key, value }: PayPeriodChoice) =>
  [profile, key, key === 'date' ? value : companyToday()].join(' ');

/**
 * The pay period that the parameters stand for, and functions that move to the next or previous one. Clicks
 * add up, however slow the responses are, and only the latest response counts.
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
  /** The pay period that the user has just moved to. It is known, so it isn't requested again. */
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
  // biome-ignore lint/correctness/useExhaustiveDependencies: each key stands for another request.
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
      // After clicks on arrows in the report's pill and in its filters panel, only the last calls `onStep`.
      if (steps.get(parameters) !== way) return stay();
      const { answer } = found;
      show(answer.period);
      setDeadEnd(answer.end);
      if (answer.period.start !== period?.start) arrive(answer);
    } catch {
      // Returns to the pay period that the report still shows. The error has been shown already.
      stay();
    } finally {
      if (steps.get(parameters) === way) steps.delete(parameters);
    }
  });
  /** Returns to the pay period that the report still shows. */
  const stay = useEvent(() => {
    place.current = period && Promise.resolve({ period, day: period.start });
    setIsLoading(false);
    setIsStepping(false);
  });
  // Calls the latest `onStep`, since the parameters may have changed while the period was loading.
  const arrive = useEvent(({ period: found, day }: Place) => {
    reached.current = { profile, period: found };
    owner.onStep(found, day);
  });

  return {
    /** The pay period. While another one loads, this is still the previous one. */
    period,
    isLoading,
    /** Whether another pay period is loading because the user has clicked an arrow. */
    isStepping,
    failure,
    retry: ask,
    /** A ref around both arrows. If the clicked arrow gets disabled, the other one gets the focus. */
    arrows: useFocusAfterWork<HTMLDivElement>(isStepping),
    step,
    canStep: (by: Direction) => Boolean(period && getNextDay(period, by)) && deadEnd !== by,
  };
}

const isIn = ({ start, end }: PayPeriod, { key, value }: PayPeriodChoice) =>
  key === 'date' && start <= value && value <= end;

/** The nearest day of the next or previous pay period, if there is one. */
function getNextDay({ start, end, first, last }: PayPeriod, by: Direction) {
  if (by > 0 ? last : first) return undefined;
  return Temporal.PlainDate.from(by > 0 ? end : start)
    .add({ days: by })
    .toString();
}
