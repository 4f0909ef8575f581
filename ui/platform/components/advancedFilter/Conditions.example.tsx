/*
 * Shows an editor for each condition kind with no fields set, then editors for the samples with
 * their values.
 */
import { createConditions, samples } from './conditionSamples.example';
import { conditionKinds } from './conditions/conditionKinds';
import { Editors } from './exampleEditors';

const blank = Object.fromEntries(Object.keys(conditionKinds).map((kind) => [kind, {}]));

export const New = () => <Editors value={createConditions(blank)} />;
export const FilledIn = () => <Editors value={createConditions(samples)} />;
