/**
 * How the city's houses shine while they are pressed: they come later than the city, which then
 * stands sooner.
 */

export { lights as default } from './zhujieperson';
