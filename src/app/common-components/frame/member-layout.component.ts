import { Component } from '@angular/core';

/** Keeps the place of a frame around the screens of members. */
@Component({ selector: 'app-member-layout', template: 'member-layout works!' })
export class MemberLayoutComponent {}
