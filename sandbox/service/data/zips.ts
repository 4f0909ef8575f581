/** Cities of the United States by zip code, each with its state. */
const ZIPS: Record<string, [city: string, state: string][]> = {
  '01002': [
    ['Amherst', 'MA'],
    ['Cushman', 'MA'],
    ['Pelham', 'MA'],
  ],
  '07105': [['Newark', 'NJ']],
  '10001': [['New York', 'NY']],
  '11222': [['Brooklyn', 'NY']],
  '30303': [['Atlanta', 'GA']],
  '60601': [['Chicago', 'IL']],
  '73949': [
    ['Texhoma', 'OK'],
    ['Texhoma', 'TX'],
  ],
  '94607': [['Oakland', 'CA']],
  '97201': [['Portland', 'OR']],
};

/** The cities of a zip code, which may have nine digits. Most codes aren't known. */
export const findCities = (zip: string) => ZIPS[zip.slice(0, 5)] ?? [];
