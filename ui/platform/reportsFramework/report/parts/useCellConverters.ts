import { useEffect, useState } from 'react';
import { newestOnly } from '../../../core/async/newestOnly';
import type {
  ConvertersFactory,
  ExternalConverterDefinition,
} from '../../converters/ConvertersFactory';
import { convertersFactoryBuilder } from '../../converters/convertersFactoryBuilder';

interface ConvertedReport {
  /** How the host renders cells. */
  externalDataCellConverters?: readonly ExternalConverterDefinition[];
  cellConverterTypesUsed?: readonly string[];
}

/** Who renders the cells of a report; nobody until all that it needs is there. */
export function useCellConverters({
  externalDataCellConverters: externalTypesDefinitions,
  cellConverterTypesUsed,
}: ConvertedReport) {
  const [{ builder, newest }] = useState(() => ({
    builder: new convertersFactoryBuilder(),
    newest: newestOnly(),
  }));
  const [factory, setFactory] = useState<{ find: ConvertersFactory }>();
  useEffect(() => {
    const found = builder.get({ externalTypesDefinitions, cellConverterTypesUsed });
    newest(Promise.resolve(found))
      .then((latest) => latest && setFactory({ find: latest.answer }))
      .catch(console.error);
    return newest.cancel;
  }, [builder, newest, externalTypesDefinitions, cellConverterTypesUsed]);
  return factory?.find;
}
