import { onDemand } from '../../../core/react/onDemand';
import { loadPart } from '../../../runtime/loaders/loadPart';
import type { EmployeeLinksProps } from '../../employeeLinks/EmployeeLinks';

const loadLines = () => loadPart(import('../../employeeLinks/EmployeeLinksLink'));

const Name = ({ fullName }: EmployeeLinksProps) => (
  <div className="l-page-layout-header__person">{fullName}</div>
);

/** The person whom a page is about. Pages about other things don't load it. */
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
