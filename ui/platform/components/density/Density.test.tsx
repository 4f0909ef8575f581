/*
 * Renders nested density components and reads the density that arrives at six places among them.
 */
import { useContext } from 'react';
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import {
  CompactIconButtonsOff,
  CompactIconButtonsOn,
  CompactOn,
  CompactRadioButtonsOn,
  DefaultOn,
} from './Density';
import { DensityContext } from './DensityContext';

function Scopes() {
  const density = useContext(DensityContext);
  return <output>{density ? [density.type, ...density.scopeArray].join(' ') : 'none'}</output>;
}

test('scopes are switched one by one inside a compact subtree, and nowhere else', async () => {
  const screen = await render(
    <>
      <Scopes />
      <CompactIconButtonsOn>
        <Scopes />
      </CompactIconButtonsOn>
      <CompactOn>
        <CompactIconButtonsOn>
          <CompactRadioButtonsOn>
            <Scopes />
            <CompactIconButtonsOff>
              <Scopes />
            </CompactIconButtonsOff>
            <CompactOn>
              <Scopes />
            </CompactOn>
            <DefaultOn>
              <CompactIconButtonsOn>
                <Scopes />
              </CompactIconButtonsOn>
            </DefaultOn>
          </CompactRadioButtonsOn>
        </CompactIconButtonsOn>
      </CompactOn>
    </>,
  );
  const texts = [...screen.container.querySelectorAll('output')].map((o) => o.textContent);
  // In document order: outside everything; a scope without compact density around it, which
  // changes nothing; two scopes added up; one of them removed again; a nested `CompactOn`, which
  // starts without scopes; and a scope inside `DefaultOn`, which has no effect.
  expect(texts).toEqual([
    'none',
    'none',
    'COMPACT ICON_BUTTON RADIO_BUTTON',
    'COMPACT RADIO_BUTTON',
    'COMPACT',
    'DEFAULT',
  ]);
});
