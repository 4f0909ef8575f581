/*
 * Shows three shelves as drop zones and lets crates move between them. A press on a crate goes to
 * `startDrag`, and `findTarget` turns the pointer's position into a shelf name. That name comes
 * back through `onMove` to highlight the shelf and through `onDrop` to move the crate.
 */
import { useState } from 'react';
import { useDragging } from './useDragging';

const SHELVES = ['Harbor', 'Rail', 'Road'];

/** An example of `useDragging`: crates can be dragged to another shelf, by mouse or after a long touch. */
export function Shelves() {
  // Maps each crate to its shelf, so a crate is on one shelf at a time and a drop only has to
  // replace one value.
  const [places, setPlaces] = useState<Record<string, string>>({
    Bolts: 'Harbor',
    Cables: 'Harbor',
    Lamps: 'Rail',
  });
  const [target, setTarget] = useState<string>();
  const { startDrag, dragLayer } = useDragging(true, {
    findTarget({ x, y }, crate) {
      const shelf = document.elementFromPoint(x, y)?.closest<HTMLElement>('[data-shelf]');
      // A crate's own shelf is no target: Bolts over Harbor gives `undefined`, over Rail it gives
      // "Rail". Outside the shelves the result is `undefined` too.
      return shelf?.dataset.shelf === places[crate] ? undefined : shelf?.dataset.shelf;
    },
    renderLabel: (crate) => <strong>{crate}</strong>,
    onMove: (_, place) => setTarget(place.target),
    // Without a target the crate stays where it is.
    onDrop: (crate, shelf) => shelf && setPlaces({ ...places, [crate]: shelf }),
    // Also runs after a cancelled drag, so no shelf stays highlighted.
    onEnd: () => setTarget(undefined),
  });
  return (
    <div style={{ display: 'grid', gridTemplateColumns: 'repeat(3, 1fr)', gap: 16 }}>
      {SHELVES.map((shelf) => (
        <fieldset
          key={shelf}
          data-shelf={shelf}
          style={{
            minHeight: 120,
            padding: 12,
            border: `1px solid var(${target === shelf ? '--color-brand' : '--color-line'})`,
          }}
        >
          <legend>{shelf}</legend>
          {Object.entries(places).map(
            ([crate, place]) =>
              place === shelf && (
                // biome-ignore lint/a11y/noStaticElementInteractions: the example only shows dragging.
                <div
                  key={crate}
                  style={{ padding: 8, cursor: 'grab', userSelect: 'none' }}
                  onMouseDown={(event) => startDrag(event, crate)}
                  onTouchStart={(event) => startDrag(event, crate)}
                >
                  {crate}
                </div>
              ),
          )}
        </fieldset>
      ))}
      {dragLayer}
    </div>
  );
}
