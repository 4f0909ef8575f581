/*
 * Tidies the spaces in each field of an address, puts the zip in capitals, and fills in the city
 * and state if a zip in the USA belongs to exactly one city.
 */
import { Router } from 'express';
import { findCities } from '../data/zips';

/** Recommends addresses in the form that the post uses. */
export function addressRoutes() {
  const router = Router();
  router.post('/ui/addresses/recommend', (request, response) => {
    const address = Object.fromEntries(
      Object.entries(request.body ?? {}).map(([key, value]) => [
        key,
        String(value ?? '')
          .trim()
          .replace(/\s+/g, ' '),
      ]),
    );
    const cities = address.country === 'USA' ? findCities(address.zip ?? '') : [];
    // With no city or several, the first part is `false`, and what the user typed stays.
    const [city, state] = (cities.length === 1 && cities[0]) || [address.city, address.state];
    response.json({ address: { ...address, zip: address.zip?.toUpperCase(), city, state } });
  });
  return router;
}
