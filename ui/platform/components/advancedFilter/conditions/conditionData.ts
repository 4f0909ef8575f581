import { useEffect, useState } from 'react';
import {
  AdvancedFilterService,
  type ConditionData,
} from '../../../services/advancedFilter/AdvancedFilterService';
import type { ExpressionTreeNode } from '../tree/ExpressionTreeNode';
import type { ConditionNeeds } from './ConditionKind';

/** What is being asked, so that conditions of one type ask together. */
const openQuestions = new Map<string, Promise<ConditionData>>();

function ask(type: string, code?: string | number) {
  const key = `${type} ${code ?? ''}`;
  const open = openQuestions.get(key);
  if (open) return open;
  const question = AdvancedFilterService.getFilterData(type, code);
  openQuestions.set(key, question);
  const end = () => openQuestions.delete(key);
  question.then(end, end);
  return question;
}

/** Whether a condition lacks lists, as new ones do, and stored ones may. */
export const lacksLists = (leaf: ExpressionTreeNode, { lists }: ConditionNeeds) =>
  lists.some((name) => !leaf[name]);

/** Fills the gaps of a condition; what it has stays. */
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

interface Question {
  /** What the answer depends on besides the type. */
  code?: string | number;
  /** Without these, what comes is no answer. */
  lists: readonly string[];
}

/** What the service knows of a type; with none, nothing is asked. */
export function useConditionData(type: string | undefined, { code, lists }: Question) {
  const [answer, setAnswer] = useState<Answer & { type?: string }>({});
  const [attempt, setAttempt] = useState(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each attempt asks again.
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

  // What was asked for another type is no answer.
  const { data, hasFailed = false } = answer.type === type ? answer : ({} as Answer);
  const retry = () => {
    setAnswer({});
    setAttempt((count) => count + 1);
  };
  return { data, hasFailed, retry };
}
