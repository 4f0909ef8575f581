import { localize } from '@tovu/i18n';
import { Icon } from '../../../ui/platform/components/icons/Icon';
import { NavigationModel } from '../../../ui/platform/core/navigation/NavigationModel';
import { useObservableValue } from '../../../ui/platform/core/react/hooks/commonHooks';
import { counters } from '../data/counters';
import './texts';

/** Links to the user's tasks. A dot shows that some are waiting. */
export function TodoLink() {
  // Until the counters have loaded, the record has no such entry, so the link starts without a
  // dot.
  const count = useObservableValue(counters).TODO ?? 0;
  const { directNavigationLink } = NavigationModel.getTodoDirectNavigationAttrs();
  if (!directNavigationLink) return null;
  const label = count ? localize('site.tasksWaiting', { count }) : localize('site.noTasksWaiting');
  return (
    <a className="site-todo" href={`#${directNavigationLink}`} aria-label={label} title={label}>
      <Icon icon="icon-bell" />
      {count > 0 && <span className="site-todo__dot" />}
    </a>
  );
}
