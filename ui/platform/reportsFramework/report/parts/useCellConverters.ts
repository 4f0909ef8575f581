/*
 * Loads the converters in an effect and again when either list of types changes; the former ones
 * stay in use until the new ones arrive.
 */
import { useEffect, useState } from 'react';
import { newestOnly } from '../../../core/async/newestOnly';
import { useSameWhileEqual } from '../../../core/react/hooks/useSameWhileEqual';
import { useReport } from '../../api/useReport';
import type {
  ConvertersFactory,
  ExternalConverterDefinition,
} from '../../converters/ConvertersFactory';
import { convertersFactoryBuilder } from '../../converters/convertersFactoryBuilder';

/** The converters that render a report's cells, `undefined` while loading. Pages can add their own. */
export function useCellConverters(
  externalTypesDefinitions?: readonly ExternalConverterDefinition[],
) {
  // Keeps an equal list from starting the effect anew.
  const cellConverterTypesUsed = useSameWhileEqual(
    useReport((state) => state.__metadata.cellConvertersTypes),
  );
  const [{ builder, newest }] = useState(() => ({
    builder: new convertersFactoryBuilder(),
    newest: newestOnly(),
  }));
  // The function sits in an object because React would call a bare function passed to `setFactory`
  // as an updater.
  const [factory, setFactory] = useState<{ find: ConvertersFactory }>();
  useEffect(() => {
    const found = builder.get({ externalTypesDefinitions, cellConverterTypesUsed });
    // Accepts a plain value as well as a promise. An empty `latest` changes nothing.
    newest(Promise.resolve(found))
      .then((latest) => latest && setFactory({ find: latest.answer }))
      .catch(console.error);
    return newest.cancel;
  }, [builder, newest, externalTypesDefinitions, cellConverterTypesUsed]);
  return factory?.find;
}
