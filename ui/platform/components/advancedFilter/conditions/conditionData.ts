import { useEffect, useState } from 'react';
import {
  AdvancedFilterService,
  type ConditionData,
} from '../../../services/advancedFilter/AdvancedFilterService';
import type { ExpressionTreeNode } from '../tree/ExpressionTreeNode';
import type { ConditionNeeds } from './ConditionKind';

/** Running requests, so that conditions of one type share a single request. */
const runningRequests = new Map<string, Promise<ConditionData>>();

function ask(type: string, code?: string | number) {
  const key = `${type} ${code ?? ''}`;
  const open = runningRequests.get(key);
  if (open) return open;
  const question = AdvancedFilterService.getFilterData(type, code);
  runningRequests.set(key, question);
  const end = () => runningRequests.delete(key);
  question.then(end, end);
  return question;
}

/** Whether a filter's condition lacks lists of options. New conditions do, and stored ones may. */
export const lacksLists = (leaf: ExpressionTreeNode, { lists }: ConditionNeeds) =>
  lists.some((name) => !leaf[name]);

/** Adds data from the service, such as lists of options, where a filter's condition lacks it. */
export function fillLeaf(
  leaf: ExpressionTreeNode,
  data: ConditionData,
  { lists, fields, choices = {} }: ConditionNeeds,
): ExpressionTreeNode {
  const gaps = [...lists, ...fields].filter((name) => {
    if (data[name] === undefined || data[name] === null) return false;
    if (lists.includes(name)) return !leaf[name];
    const decisive = choices[name];
    const isChoice = decisive !== undefined && leaf[decisive] !== undefined;
    return leaf[name] === undefined && !isChoice;
  });
  if (gaps.length === 0) return leaf;
  return { ...leaf, ...Object.fromEntries(gaps.map((name) => [name, data[name]])) };
}

interface Answer {
  data?: ConditionData;
  hasFailed?: boolean;
}

interface DataRequest {
  /** The code of the page or popup that uses the filter, if the condition's options depend on it. */
  code?: string | number;
  /** Names of lists that the response must contain. Otherwise, the request counts as failed. */
  lists: readonly string[];
}

/** Loads the options and default values for a type of filter condition. Requests nothing without one. */
export function useConditionData(type: string | undefined, { code, lists }: DataRequest) {
  const [answer, setAnswer] = useState<Answer & { type?: string }>({});
  const [attempt, setAttempt] = useState(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: loads again with each attempt.
  useEffect(() => {
    if (!type) return undefined;
    let isWanted = true;
    const settle = (result: Answer) => {
      if (isWanted) setAnswer({ ...result, type });
    };
    ask(type, code).then(
      (data) => settle(lists.every((name) => data[name]) ? { data } : { hasFailed: true }),
      (error) => {
        console.error(error);
        settle({ hasFailed: true });
      },
    );
    return () => {
      isWanted = false;
    };
  }, [type, code, attempt]);

  // Ignores a response for another type than the condition has now.
  const { data, hasFailed = false } = answer.type === type ? answer : ({} as Answer);
  const retry = () => {
    setAnswer({});
    setAttempt((count) => count + 1);
  };
  return { data, hasFailed, retry };
}
