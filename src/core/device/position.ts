/** The square of 1000 m to each side of a position, by which the servers look for what is near. */
export function nearbyBox({latitude, longitude}: {latitude: number; longitude: number}) {
  const reach = 1000 / (((2 * Math.PI) / 360) * 6378.137 * 1000);
  const across = reach / Math.cos((latitude * Math.PI) / 180);
  return {south: latitude - reach, west: longitude - across, north: latitude + reach, east: longitude + across};
}

/** What a phone tells about a place; any part may be missing, or be a house's number. */
type PlaceParts = Partial<Record<'name' | 'street' | 'streetNumber' | 'city' | 'district' | 'country', string | number | null>>;

/** A place's address in one line. Plus codes ("9C4V+2X") are no names. */
export function addressText({name, street, streetNumber, city, district, country}: PlaceParts = {}) {
  const parts = [String(name).includes('+') ? '' : name, street, streetNumber, city, district, country];
  return [...new Set(parts.filter(Boolean))].join(', ');
}
