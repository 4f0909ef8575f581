/*
 * Shows the first few of the user's tasks, with a link to the full list. The number in the title
 * and the rows come from different sources: the number from the observable `counters`, the rows
 * from `loadOwnTodo`. The rows get the `save` function of `Loaded`, so that they can pass changes
 * back to the loaded data.
 */
import { localize } from '@tovu/i18n';
import { NoData } from '../../../../ui/platform/components/display/NoData';
import { useObservableValue } from '../../../../ui/platform/core/react/hooks/commonHooks';
import { counters } from '../../data/counters';
import { loadOwnTodo } from '../../data/todo';
import { Card } from '../../parts/Card';
import { Loaded } from '../../parts/Loaded';
import { SitePageLink } from '../../parts/SitePageLink';
import { Skeleton } from '../../parts/Skeleton';
import { TodoRows } from '../todo/TodoRows';
import '../todo/texts';
import './texts';

/**
 * Sets both the skeleton's rows and the limit for the list, so the two stay in step.
 */
const SHOWN = 4;

export function TodoCard() {
  // Can be higher than the number of rows: with 12 tasks, the title can say 12 above four rows. At
  // zero or without a value, no number is shown.
  const count = useObservableValue(counters).TODO;
  const title = (
    <>
      {localize('site.home.todo')} {count ? <span className="site-count">{count}</span> : null}
    </>
  );
  const link = (
    <SitePageLink to="todo/todoList" className="site-card__link">
      {localize('site.home.viewAll')}
    </SitePageLink>
  );
  return (
    <Card title={title} extra={link}>
      <Loaded name="todo" load={loadOwnTodo} skeleton={<Skeleton rows={SHOWN} />}>
        {({ items }, save) => (
          <TodoRows
            list="todoList"
            items={items}
            save={save}
            most={SHOWN}
            empty={<NoData message={localize('site.todo.todoList.nothing')} hasNoBorder />}
          />
        )}
      </Loaded>
    </Card>
  );
}
