/*
 * Checks that parts of a component can be drawn by another one and still follow it. Report hands
 * its parts to the host through `onExposeComponents` when it mounts, and the host renders them in
 * a tree of its own. From then on data flows from Report's state and props through the observer
 * into the parts, and a click in a part flows back through a callback to Report's `setState`. Two
 * shorter tests cover the observer and the manager without a component.
 */
import { Component, type FunctionComponent } from 'react';
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { createBoundComponentsManager } from './createBoundComponentsManager';
import { StateObserver } from './StateObserver';

type Types = 'title' | 'filters' | 'menu';
type Pieces = Partial<Record<Types, FunctionComponent<object> | null>>;

interface ReportProps {
  name: string;
  isOpen?: boolean;
  selectedTypes: Types[];
  onExposeComponents: (pieces?: Pieces) => void;
}

function Title({ text, name, size }: { text?: string; name?: string; size?: string }) {
  return <h1>{`${text} ${name} ${size}`}</h1>;
}

function Filters({ count, onAdd }: { count?: number; onAdd?: () => void }) {
  return (
    <button type="button" onClick={onAdd}>
      {count} filters
    </button>
  );
}

/** A component that lets its host render its title and its filters. */
class Report extends Component<ReportProps> {
  override state = { title: { text: 'Hours' }, filters: { length: 1 } };
  /**
   * The field order matters: the manager below takes `this.observer` at once. The arrow function
   * here runs later, on a subscription, and reads the state and props of that moment. Without
   * previous values, every value that isn't undefined counts as changed, so a new part gets its
   * value immediately.
   */
  observer = new StateObserver({
    onNotifyRequested: () => this.observer.notify({ newState: this.state, newProps: this.props }),
  });
  manager = createBoundComponentsManager<Types>({
    allTypes: ['title', 'filters'],
    selectedTypes: this.props.selectedTypes,
    mainStateObserver: this.observer,
    typesInitializers: {
      title: {
        bindings: [
          { path: 'title.text', propName: 'text' },
          { path: 'name', propName: 'name', isProps: true },
        ],
        bindingsStatic: [{ propName: 'size', propValue: 'large' }],
        component: Title,
      },
      filters: {
        bindings: [
          {
            path: 'filters.length',
            propName: 'count',
            propUpdater: {
              propName: 'onAdd',
              // The new length reaches the button by way of `componentDidUpdate` and `notify`: 1
              // becomes 2, and `count` follows.
              callback: () => this.setState({ filters: { length: this.state.filters.length + 1 } }),
            },
          },
        ],
        component: Filters,
      },
    },
    onExposeComponents: this.props.onExposeComponents,
    // A missing `isOpen` counts as open, so the first rendering exposes the parts.
    visibilityCondition: () => this.props.isOpen !== false,
  });
  override componentDidMount() {
    this.manager.init();
  }
  override componentDidUpdate(prevProps: ReportProps, prevState: object) {
    const { state: newState, props: newProps } = this;
    this.observer.notify({ prevState, newState, prevProps, newProps });
    this.manager.adjustVisibility();
  }
  override componentWillUnmount() {
    // Passes undefined to the parts that are still mounted in the host, and then forgets them.
    this.observer.destroy();
    this.manager.destroy();
  }
  override render() {
    return null;
  }
}

test('pieces drawn by the host follow the component, and report back to it', async () => {
  const expose = vi.fn<(pieces?: Pieces) => void>();
  const props = { selectedTypes: ['title', 'filters'] as Types[], onExposeComponents: expose };
  const report = await render(<Report {...props} name="May" />);
  const pieces = expose.mock.lastCall?.[0];
  if (!pieces?.title || !pieces.filters) throw new Error('Nothing exposed');

  const { title: TitlePiece, filters: FiltersPiece } = pieces;
  const host = await render(
    <>
      <TitlePiece />
      <FiltersPiece />
    </>,
  );
  await expect.element(host.getByRole('heading')).toHaveTextContent('Hours May large');
  await host.getByRole('button', { name: '1 filters' }).click();
  await expect.element(host.getByRole('button')).toHaveTextContent('2 filters');

  // Hiding calls `expose` without arguments, but the host keeps its parts mounted, so they still
  // receive the new name.
  await report.rerender(<Report {...props} name="June" isOpen={false} />);
  await expect.element(host.getByRole('heading')).toHaveTextContent('Hours June large');
  expect(expose).toHaveBeenLastCalledWith();
  await report.rerender(<Report {...props} name="June" />);
  // The manager keeps the parts it has made. The host gets the same functions again, which lets
  // React update them instead of mounting new ones.
  expect(expose).toHaveBeenLastCalledWith(pieces);
  // Shown, hidden, shown again. The click on the button also updated Report, but left the
  // visibility as it was, so it added no call.
  expect(expose).toHaveBeenCalledTimes(3);
  await report.unmount();
  expect(expose).toHaveBeenLastCalledWith({ title: null, filters: null });
  // The bound texts are gone, while the static `size` doesn't come from the observer and stays.
  await expect.element(host.getByRole('heading')).toHaveTextContent('undefined undefined large');
});

test('only a change of its value reaches a listener', () => {
  const observer = new StateObserver();
  const callback = vi.fn();
  observer.subscribe({ path: 'a.b', callback });
  const a = { b: 1 };
  // The object in `a` is new, but the value at `a.b` is 1 both times, and `c` has no listener.
  observer.notify({ prevState: { a }, newState: { a: { b: 1 }, c: 2 } });
  expect(callback).not.toHaveBeenCalled();
  observer.notify({ prevState: { a }, newState: {} });
  expect(callback).toHaveBeenCalledWith(undefined);
});

test('wrong types are refused, and what never began has no end', () => {
  const onExposeComponents = vi.fn();
  const create = (selectedTypes: string[]) =>
    createBoundComponentsManager({
      allTypes: ['title'],
      selectedTypes,
      mainStateObserver: new StateObserver(),
      typesInitializers: {},
      onExposeComponents,
    });
  // The list of allowed types is checked before the initializers: "menu" fails the first check,
  // "title" passes it and fails the second.
  expect(create(['menu']).init).toThrow('Unsupported bound component type: menu');
  expect(create(['title']).init).toThrow('Unknown type: title');
  create(['title']).destroy();
  expect(onExposeComponents).not.toHaveBeenCalled();
});
