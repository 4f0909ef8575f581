/*
 * Builds the tables of feedback tags from plain names.
 */
import { createMessageTable } from '../../../components/LibraryConstants';
import './texts';

/**
 * Derives each message key from the kind and the name: `easy` in `positiveTags` gives
 * `time.feedback.positiveTags.easy`.
 */
const createTags = (kind: string, names: readonly string[]) =>
  createMessageTable(
    Object.fromEntries(names.map((name) => [name, `time.feedback.${kind}.${name}`])),
  );

export const AI_POSITIVE_FEEDBACK_TAGS = createTags('positiveTags', [
  'savedTime',
  'resolvedIssue',
  'learnedSomething',
  'completedTask',
  'easy',
]);

export const AI_NEGATIVE_FEEDBACK_TAGS = createTags('negativeTags', [
  'tookLong',
  'unresolved',
  'misunderstood',
  'incomplete',
  'difficult',
]);
