/*
 * Passes all kinds of the `reports` part to `renderKinds`.
 */
import { FIELD_KINDS } from './fieldKinds';
import { renderKinds } from './renderKinds.example';

export const ReportsCostCentersAndPeople = () => renderKinds(FIELD_KINDS.reports);
