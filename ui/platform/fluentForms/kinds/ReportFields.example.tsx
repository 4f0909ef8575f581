import { drawKinds } from './drawKinds.example';
import { FIELD_KINDS } from './fieldKinds';

export const ReportsCostCentersAndPeople = () => drawKinds(FIELD_KINDS.reports);
