export { ReportLinks as Display } from './ReportLinks';
