import { onDemand } from '../../../core/react/onDemand';
import { loadPart } from '../../../runtime/loaders/loadPart';
import type { EmployeeLinksProps } from '../../employeeLinks/EmployeeLinks';

const loadLines = () => loadPart(import('../../employeeLinks/EmployeeLinksLink'));

const Name = ({ fullName }: EmployeeLinksProps) => (
  <div className="l-page-layout-header__person">{fullName}</div>
);

/** The employee whom a page is about. Loaded on demand, since other pages don't need it. */
export const EmployeeQuickLinks = Object.assign(
  onDemand(
    async () => (await loadPart(import('../../employeeLinks/EmployeeLinks'))).EmployeeLinks,
    Name,
  ),
  {
    Link: onDemand(async () => (await loadLines()).EmployeeLinksLink),
    SimpleLink: onDemand(async () => (await loadLines()).EmployeeSimpleLink),
  },
);
