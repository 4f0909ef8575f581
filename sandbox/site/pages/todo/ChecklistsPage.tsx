/*
 * Lists checklists with their progress and a button that opens each one in a panel. Loaded fetches
 * the list and shows a skeleton until then, and an empty list gives way to a notice. The rows only
 * read: ticking off items isn't done here.
 */
import { localize } from '@tovu/i18n';
import { StyledButton } from '../../../../ui/platform/components/buttons/StyledButton';
import { Icon } from '../../../../ui/platform/components/icons/Icon';
import { EmptyNotice } from '../../../../ui/platform/components/messages/EmptyNotice';
import { type Checklist, loadChecklists, useNewest } from '../../data/checklists';
import { openChecklist } from '../../panels/ChecklistPanel';
import { CardPage } from '../../parts/CardPage';
import { Loaded } from '../../parts/Loaded';
import { Skeleton } from '../../parts/Skeleton';
import '../../parts/rows.css';
import './TodoRows.css';
import './texts';

export const ChecklistsPage = () => (
  <CardPage
    title={localize('site.todo.checklists.title')}
    subtitle={localize('site.todo.checklists.subtitle')}
  >
    <Loaded load={loadChecklists} skeleton={<Skeleton rows={2} />}>
      {({ items }) =>
        items.length ? (
          <ul className="site-rows site-todo-rows">
            {items.map((checklist) => (
              <Row key={checklist.id} checklist={checklist} />
            ))}
          </ul>
        ) : (
          <EmptyNotice
            illustration="status-success"
            title={localize('site.todo.checklists.nothing')}
          />
        )
      }
    </Loaded>
  </CardPage>
);

function Row({ checklist }: { checklist: Checklist }) {
  const { id, title, detail } = checklist;
  // The items come from `useNewest` and not from the loaded checklist, so the count follows what
  // that hook returns. Title and detail stay those of the loaded list.
  const { items } = useNewest(checklist);
  // With 2 of 5 items done, the text gets `done` as 2 and `all` as 5. The total is never stored
  // separately.
  const done = items.filter((item) => item.done).length;
  return (
    <li>
      <Icon icon="icon-select-all" />
      <div className="site-rows__text">
        <strong>{title}</strong>
        <span>
          {detail} · {localize('site.todo.checklists.done', { done, all: items.length })}
        </span>
      </div>
      <StyledButton
        label={localize('site.todo.checklists.open')}
        ariaLabel={`${localize('site.todo.checklists.open')}: ${title}`}
        onClick={() => openChecklist({ id, title })}
      />
    </li>
  );
}
