import { onDemand } from '../../../core/react/onDemand';
import { loadPart } from '../../../runtime/loaders/loadPart';
import type { EmployeeLinksProps } from '../../employeeLinks/EmployeeLinks';

const loadLines = () => loadPart(import('../../employeeLinks/EmployeeLinksLink'));

const Name = ({ fullName }: EmployeeLinksProps) => (
  <div className="l-page-layout-header__person">{fullName}</div>
);

/** The name of the employee whom a page is about, with links. Loaded on demand, as few pages need it. */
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
