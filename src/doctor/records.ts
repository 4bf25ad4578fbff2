import type {Row} from '../core/servers/lists';

export type Value = string | number;

/** Whether a doctor has written anything there. What is missing comes as null or as an empty text, and neither is 0. */
export const isWritten = (value: unknown) => value !== undefined && value !== null && value !== '';

/** A doctor, as patients see one and as the doctor writes it. The servers send numbers as texts, too. */
export type Doctor = Row & {uid: Value; catid: Value; new_patient_fees: Value | null; discount: Value | null} & Partial<
    Record<
      | 'name'
      | 'photo'
      | 'cat_name'
      | 'designation'
      | 'work_place'
      | 'degree'
      | 'training'
      | 'bmdc_no'
      | 'experience_year'
      | 'experience_details'
      | 'myself'
      | 'consaltation_fees'
      | 'foloup_fees'
      | 'date',
      Value | null
    >
  >;

/** A time that a doctor offers. */
export type Slot = {
  /** Those that were added together share `id`; `slid` tells them apart. */
  id: Value;
  slid: Value;
  schedule_date: string;
  /** As patients and doctors read it. */
  schedule_time: string;
  booked?: Value;
  /** Its start and its end, such as "9:05 AM". */
  sepertetime?: string[];
};

export type Day = {
  /** "2027-01-09". */
  schedule_date: string;
  /** The same as bookings have it. */
  date: string;
  daymatch: Value;
  schedule_array: Slot[];
};

/** The doctor, the day and the time that a patient has picked. */
export type Wish = {duid: Value; discount: Value | null; fees: Value | null; selecteddate: string; selectedtime: Slot};

/** A patient's booking, as either side gets it. */
export type Booking = Row;
