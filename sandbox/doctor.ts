import type {Answers} from './answers';

/** Doctors, their schedules and bookings. */
export const seedDoctor = () => ({});

export const doctor: Answers = {};
